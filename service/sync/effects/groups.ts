import type { Context } from '../../context'
import type { GroupRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'
import { getEndPlace } from './taskPlaces'

/**
 * Nothing shows what lies in a deleted category. Whoever moves one there, or deletes the one around it,
 * may not know yet what somebody else is doing.
 */
function liftOrphans(context: Context, group: GroupRecord): void {
  const { store } = context
  const orphans = group.deleted ? store.find(indexes.groupsOfGroup, group._id) : [group]
  for (const orphan of orphans) {
    const isLost = !orphan.deleted && store.get('GROUP', orphan.parentId)?.deleted
    if (isLost) amend(context, 'GROUP', orphan._id, { parentId: null })
  }
}

/** Sub-categories share the style of their parent and are archived with it. */
export function keepGroups(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'GROUP') return
  const { store, clock } = context
  const group = after as GroupRecord
  liftOrphans(context, group)
  if (group.deleted) return
  if (typeof group.listPosition !== 'number') {
    const others = store.find(indexes.groupsOfProject, group.projectId)
    const listPosition = getEndPlace(others.map((each) => each.listPosition))
    amend(context, 'GROUP', group._id, { listPosition })
  }
  const hasArchived = group.archived !== (before?.archived ?? false)
  if (hasArchived) {
    const archivedAt = group.archived ? clock.timestamp() : null
    const archivedBy = group.archived ? author.userId : null
    amend(context, 'GROUP', group._id, { archivedAt, archivedBy })
  }
  if (!before || (!hasArchived && before.style === group.style)) return
  for (const child of store.find(indexes.groupsOfGroup, group._id)) {
    if (child.deleted) continue
    const { style, archived } = group
    amend(context, 'GROUP', child._id, { style, ...(hasArchived && { archived }) })
  }
}
