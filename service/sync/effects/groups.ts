import type { Context } from '../../context'
import type { GroupRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import type { Change } from '../changes'
import { getEndPlace } from './taskPlaces'

/** Sub-categories share the style of their parent and are archived with it. */
export function keepGroups(context: Context, { type, before, after, author }: Change): void {
  if (type !== 'GROUP' || after.deleted) return
  const { store, clock } = context
  const group = after as GroupRecord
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
