import type { Context } from '../../context'
import type { Change } from '../changes'
import { keepBoardItems, keepBranches } from './branches'
import { keepChats, keepReadMarks } from './chats'
import { keepContacts } from './contacts'
import { keepDocuments, keepLinkedTasks, stampDocument } from './documents'
import { keepGroups } from './groups'
import { keepBoardPeople, keepTaskPeople } from './taskPeople'
import { keepTaskPlaces } from './taskPlaces'
import { keepTaskStamps } from './taskStamps'

/**
 * What the service does of its own accord after a change: each sees to one thing, compares the
 * entity before and after, and makes its own changes, which come through here again. Feed items,
 * notifications and reminders belong here as well.
 */
export type Effect = (context: Context, change: Change) => void

const effects: Effect[] = [
  keepDocuments,
  keepLinkedTasks,
  keepTaskStamps,
  keepTaskPeople,
  keepBoardPeople,
  keepTaskPlaces,
  keepGroups,
  keepBranches,
  keepBoardItems,
  keepChats,
  keepReadMarks,
  keepContacts,
  stampDocument,
]

export function applyEffects(context: Context, change: Change): void {
  for (const effect of effects) effect(context, change)
}
