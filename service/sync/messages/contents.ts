import type { EntityType } from '../../../src/entities/EntityTypes'
import { mayPatch } from '../../access/rights'
import type { EntityRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'

type Contents = [type: EntityType, records: EntityRecord[]][]

/** The categories below a category, and the tasks in all of them. */
function listCategory(store: Store, id: string): Contents {
  const groups = new Map<string, EntityRecord>()
  const ids = new Set([id])
  for (const parentId of ids) {
    for (const group of store.find(indexes.groupsOfGroup, parentId)) {
      if (group.deleted || group.archived) continue
      groups.set(group._id, group)
      ids.add(group._id)
    }
  }
  return [
    ['GROUP', [...groups.values()]],
    ['TASK', [...ids].flatMap((each) => store.find(indexes.tasksOfGroup, each))],
  ]
}

/** What goes out of sight with a change. */
function listLeaving(
  store: Store,
  type: EntityType,
  before: EntityRecord,
  after: EntityRecord,
): Contents {
  if (type === 'GROUP' && after.archived && !before.archived) return listCategory(store, after._id)
  const isDeleted = after.deleted && !before.deleted
  // The categories in it stay.
  if (type === 'GROUP' && isDeleted) return [['TASK', store.find(indexes.tasksOfGroup, after._id)]]
  if (type !== 'PROJECT_BOARD_ITEM') return []
  const isListGone = before.type === 'list' && isDeleted
  const entries = isListGone ? store.find(indexes.itemsOfBoardItem, after._id) : []
  // No empty collection stays, so whoever makes one of a note could delete that.
  return [[type, !before.group === !after.group ? entries : [before, ...entries]]]
}

/**
 * With a list go its entries, with a category all that lies in it: where people may delete only their own,
 * those of others keep it.
 */
export function checkContents(
  store: Store,
  type: EntityType,
  before: EntityRecord,
  after: EntityRecord,
  userId: string,
): void {
  const deletion = { op: 'UPDATE', path: '/deleted', value: true } as const
  const mayGo = listLeaving(store, type, before, after).every(([partType, records]) =>
    records.every((each) => each.deleted || mayPatch(store, partType, each, deletion, userId)),
  )
  if (!mayGo) throw denied()
}
