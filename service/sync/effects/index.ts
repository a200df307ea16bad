import type { Context } from '../../context'
import { tellOfComments } from '../../notifications/branchNews'
import { tellChatMembers, tellMentionedInChats } from '../../notifications/chatNews'
import { writeChatNotices } from '../../notifications/chatNotices'
import { tellContacts } from '../../notifications/contactNews'
import { dismissDeletedMessages } from '../../notifications/deletedMessages'
import { tellMembers } from '../../notifications/documentNews'
import { dismissContactNews } from '../../notifications/endedContacts'
import { tellCongrats, tellFollowers } from '../../notifications/taskNews'
import { dismissReadChats, watchChats } from '../../notifications/unreadChats'
import { watchStatuses } from '../../reminders/endStatuses'
import type { Change } from '../changes'
import { noteTakenNotes } from '../takenNotes'
import {
  keepEntriesInLists,
  keepItemsInSight,
  removeEntries,
  removeLeftCollections,
} from './boardItems'
import { keepBoardItems, keepBranchText, showNewLinks } from './branches'
import { keepChats, keepCleanText, keepReadMarks } from './chats'
import { keepContacts, noteGivenTask } from './contacts'
import { removeAttached } from './deletedBranches'
import { moveDependantTasks } from './dependantTasks'
import { showDependencies } from './dependencies'
import { keepDocuments, keepLinkedTasks, stampDocument } from './documents'
import { writeFeed } from './feed'
import { keepGroups } from './groups'
import { rejoinBranches } from './leftBranches'
import { setBranchFonts } from './mapFonts'
import { clearBranchStyles, keepLayout } from './mapStyles'
import { freeOpenNotes } from './openNotes'
import {
  bringRemindersBack,
  keepDateReminders,
  keepReminderTimes,
  takeRemindersAlong,
} from './reminders'
import { keepRepeatZone } from './repeatZones'
import { keepTaskCategories } from './taskCategories'
import { keepBoardPeople, keepTaskPeople } from './taskPeople'
import { keepTaskPlaces } from './taskPlaces'
import { repeatTask } from './taskRepeats'
import { keepTaskStamps } from './taskStamps'
import { keepUsedSuccessors, takeRepeatBack } from './taskSuccessors'
import { addThumbnails } from './thumbnails'
import { keepTrees } from './trees'
import { showWhereabouts } from './whereabouts'

/**
 * What the service does of its own accord after a change: each sees to one thing, compares the
 * entity before and after, and makes its own changes, which come through here again.
 */
type Effect = (context: Context, change: Change) => void

const effects: Effect[] = [
  keepDocuments,
  keepLinkedTasks,
  keepTaskStamps,
  keepTaskPeople,
  keepBoardPeople,
  keepTaskCategories,
  showDependencies,
  bringRemindersBack,
  noteTakenNotes,
  freeOpenNotes,
  keepTaskPlaces,
  keepTrees,
  rejoinBranches,
  keepGroups,
  removeAttached,
  keepBranchText,
  showNewLinks,
  keepBoardItems,
  keepItemsInSight,
  keepEntriesInLists,
  removeEntries,
  removeLeftCollections,
  keepChats,
  keepCleanText,
  keepReadMarks,
  keepContacts,
  showWhereabouts,
  noteGivenTask,
  addThumbnails,
  stampDocument,
  keepDateReminders,
  keepReminderTimes,
  takeRemindersAlong,
  clearBranchStyles,
  keepLayout,
  setBranchFonts,
  // The history comes after the change that it tells of, and the news of it after the history.
  writeFeed,
  writeChatNotices,
  tellFollowers,
  tellCongrats,
  tellMembers,
  tellOfComments,
  tellChatMembers,
  tellMentionedInChats,
  watchChats,
  watchStatuses,
  dismissReadChats,
  dismissDeletedMessages,
  tellContacts,
  dismissContactNews,
  moveDependantTasks,
  keepUsedSuccessors,
  keepRepeatZone,
  repeatTask,
  takeRepeatBack,
]

export function applyEffects(context: Context, change: Change): void {
  for (const effect of effects) effect(context, change)
}
