import type { Context } from '../../context'
import type { BoardItemRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'
import { amend } from '../amend'
import type { Change } from '../changes'
import { service } from '../publish'

type Place = { parentId: string | null; x: number; y: number }

/** Between items that would cover each other. */
const STEP = 20

const getPlace = ({ parentId, position }: BoardItemRecord): Place => ({
  parentId,
  x: Number(position?.x) || 0,
  y: Number(position?.y) || 0,
})

/** Where an item belongs once everything deleted or missing around it is gone. */
function findPlace(store: Store, item: BoardItemRecord): Place {
  let place = getPlace(item)
  const passed = new Set<string>()
  for (;;) {
    const parent = store.get('PROJECT_BOARD_ITEM', place.parentId)
    if (!place.parentId || parent?.deleted === false) return place
    if (!parent) return { ...place, parentId: null }
    const around = getPlace(parent)
    const parentId = passed.has(parent._id) ? null : around.parentId
    passed.add(parent._id)
    // What lies in a collection has no place of its own, and takes that of the collection.
    const { x, y } = parent.type === 'section' ? place : { x: 0, y: 0 }
    place = { parentId, x: around.x + x, y: around.y + y }
  }
}

/** Of two items at the same place, only one would be seen. */
function stepAside(store: Store, item: BoardItemRecord, { parentId, x, y }: Place): Place {
  const taken = new Set(
    store
      .find(indexes.itemsOfProjectBoard, item.projectBoardId)
      .filter((each) => !each.deleted && each._id !== item._id && each.parentId === parentId)
      .map((each) => `${getPlace(each).x} ${getPlace(each).y}`),
  )
  let steps = 0
  while (steps < taken.size && taken.has(`${x + steps * STEP} ${y + steps * STEP}`)) steps += 1
  return { parentId, x: x + steps * STEP, y: y + steps * STEP }
}

/**
 * Whoever deletes a section or a collection may not know yet what somebody else puts in there: that
 * stays on the whiteboard.
 */
export function keepItemsInSight(context: Context, { type, after }: Change): void {
  if (type !== 'PROJECT_BOARD_ITEM') return
  const { store } = context
  const changed = after as BoardItemRecord
  const items = changed.deleted ? store.find(indexes.itemsOfBoardItem, changed._id) : [changed]
  for (const item of items) {
    const place = findPlace(store, item)
    if (item.deleted || item.type === 'list_item' || place.parentId === item.parentId) continue
    const { parentId, ...position } = stepAside(store, item, place)
    amend(context, type, item._id, { parentId, position })
  }
}

/** Nothing shows an entry without its list, so they go together, also what somebody adds to it meanwhile. */
export function removeEntries(context: Context, { type, after, author }: Change): void {
  if (type !== 'PROJECT_BOARD_ITEM') return
  const { store } = context
  const item = after as BoardItemRecord
  const list = item.type === 'list_item' ? store.get(type, item.parentId) : item
  if (!list?.deleted) return
  for (const entry of store.find(indexes.itemsOfBoardItem, list._id)) {
    if (entry.type !== 'list_item') continue
    amend(context, type, entry._id, { deleted: true }, service(author.userId))
  }
}

/** No empty collection stays. */
export function removeEmptyCollection(context: Context, id: string | null): void {
  const { store } = context
  const collection = store.get('PROJECT_BOARD_ITEM', id)
  if (!collection?.group || collection.deleted) return
  const isEmpty = store.find(indexes.itemsOfBoardItem, id).every(({ deleted }) => deleted)
  if (isEmpty) amend(context, 'PROJECT_BOARD_ITEM', collection._id, { deleted: true })
}

/**
 * Two people may have put the same items onto each other, and whoever takes out the last one may not be
 * allowed to delete what others have made.
 */
export function removeLeftCollections(context: Context, { type, before, after }: Change): void {
  if (type !== 'PROJECT_BOARD_ITEM') return
  removeEmptyCollection(context, ((before ?? after) as BoardItemRecord).parentId)
}
