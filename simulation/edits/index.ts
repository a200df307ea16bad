import type { Chance } from '../Chance'
import type { SharedDocuments } from '../SharedDocuments'
import type { SimulatedClient } from '../SimulatedClient'
import * as branchComments from './branchComments'
import * as branches from './branches'
import * as categories from './categories'
import * as chats from './chats'
import * as clipboard from './clipboard'
import * as contacts from './contacts'
import * as contents from './contents'
import * as copies from './copies'
import * as drags from './drags'
import type { Edit, History } from './Edit'
import * as groupChats from './groupChats'
import * as ideas from './ideas'
import * as itemContents from './itemContents'
import * as layouts from './layouts'
import * as linkedTasks from './linkedTasks'
import * as mapCategories from './mapCategories'
import * as notifications from './notifications'
import * as rights from './rights'
import * as taskContents from './taskContents'
import * as tasks from './tasks'
import * as uploads from './uploads'
import * as whiteboards from './whiteboards'

/** How often each change is made, compared with the others. */
const EDITS: [Edit, frequency: number][] = [
  [tasks.createTask, 5],
  [tasks.comment, 3],
  [tasks.renameTask, 3],
  [tasks.writeNotes, 3],
  [tasks.reorderTask, 1],
  [tasks.retag, 2],
  [tasks.addChecklistItem, 1],
  [tasks.changeChecklistItem, 2],
  [tasks.setStatus, 1],
  [tasks.schedule, 3],
  [tasks.planTask, 4],
  [tasks.linkTasks, 2],
  [tasks.unlinkTasks, 0.5],
  [tasks.travel, 0.3],
  [tasks.assign, 3],
  [tasks.swapTasks, 1],
  [tasks.moveTask, 1],
  [tasks.removeTask, 1],
  [tasks.fillInTask, 4],
  [taskContents.workOnChecklist, 3],
  [taskContents.setReminder, 2],
  [taskContents.setImportantDate, 2],
  [taskContents.repeatTask, 3],
  [taskContents.setCover, 1],
  [taskContents.dragToDay, 2],
  [taskContents.setProgress, 1],
  [contents.attachFile, 3],
  [uploads.uploadFiles, 6],
  [contents.lockNotes, 1],
  [contents.writeItemNotes, 2],
  [copies.duplicateTask, 1],
  [copies.makeCategoryOfTask, 0.3],
  [copies.copyBoard, 0.3],
  [drags.dragToZone, 4],
  [drags.dragToUrgency, 4],
  [drags.dragToCategory, 6],
  [drags.dragCategory, 2],
  [drags.dropIntoOneGap, 1],
  [categories.createCategory, 1],
  [categories.changeCategory, 1],
  [categories.nestCategory, 1],
  [categories.fileTask, 1],
  [categories.removeCategory, 0.3],
  [categories.archiveCategory, 0.5],
  [categories.emptyCategory, 0.4],
  [branches.createBranch, 2],
  [branches.changeBranch, 3],
  [branches.hangBranch, 2],
  [branches.removeBranch, 0.5],
  [branches.removeBranchAlone, 0.4],
  [linkedTasks.makeTaskOfBranch, 2],
  [linkedTasks.linkTaskToBranch, 1],
  [ideas.workOnIdeas, 2],
  [clipboard.cutBranch, 1],
  [clipboard.pasteBranch, 4],
  [branchComments.commentOnBranch, 4],
  [branchComments.changeBranchComment, 2],
  [mapCategories.groupBranch, 1],
  [mapCategories.changeMapCategory, 2],
  [mapCategories.removeMapCategory, 0.3],
  [layouts.moveBranch, 1],
  [layouts.layOutMap, 1],
  [layouts.changeMapSettings, 1],
  [whiteboards.createItem, 3],
  [whiteboards.changeItem, 2],
  [whiteboards.dragItem, 5],
  [whiteboards.takeOut, 2],
  [whiteboards.removeItem, 0.5],
  [itemContents.workOnList, 2],
  [itemContents.discussItem, 2],
  [chats.writeMessage, 8],
  [chats.writeMuch, 1],
  [chats.changeMessage, 3],
  [chats.removeMessage, 1],
  [chats.reactToMessage, 4],
  [chats.readChat, 4],
  [chats.scrollUp, 2],
  [groupChats.startChat, 2],
  [groupChats.changeMembers, 3],
  [groupChats.changeGroup, 1],
  [contacts.invitePerson, 0.3],
  [contacts.changeContact, 1],
  [contacts.hideContact, 0.3],
  [rights.changeMember, 2],
  [rights.changeRights, 2],
  [rights.replaceDocument, 0.3],
  [rights.leaveDocument, 0.4],
  [notifications.dismissNotification, 1],
  [notifications.dismissAll, 1],
]

/** A random change by the user of a client, unless its app isn't ready for any. */
export function edit(
  client: SimulatedClient,
  chance: Chance,
  documents: SharedDocuments,
  history: History,
): void {
  const store = client.entityManager
  const userId = store?.user?.id
  if (!store || !userId) return
  chance.pickByFrequency(EDITS)({ client, store, userId, chance, documents, history })
}
