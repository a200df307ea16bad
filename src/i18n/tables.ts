import type { LanguageCode } from './languages'
import { listForms, pluralRules } from './pluralRules'
import type { Row, Texts } from './textRow'
import { accountTexts } from './texts/account'
import { accountActionsTexts } from './texts/accountActions'
import { afterSignUpTexts } from './texts/afterSignUp'
import { archiveTexts } from './texts/archive'
import { attachmentTexts } from './texts/attachments'
import { boardColumnTexts } from './texts/boardColumns'
import { boardDetailsTexts } from './texts/boardDetails'
import { boardHistoryTexts } from './texts/boardHistory'
import { branchContentTexts } from './texts/branchContent'
import { branchTexts } from './texts/branches'
import { branchPageTexts } from './texts/branchPage'
import { branchStyleTexts } from './texts/branchStyle'
import { branchTaskTexts } from './texts/branchTasks'
import { chatComposerTexts } from './texts/chatComposer'
import { chatDialogTexts } from './texts/chatDialog'
import { chatListTexts } from './texts/chatList'
import { chatMessageTexts } from './texts/chatMessages'
import { chatOverviewTexts } from './texts/chatOverview'
import { chatScreenTexts } from './texts/chatScreen'
import { chatTexts } from './texts/chats'
import { chatThreadTexts } from './texts/chatThread'
import { checklistTexts } from './texts/checklist'
import { commentTexts } from './texts/comments'
import { contactStateTexts } from './texts/contactStates'
import { coverImageTexts } from './texts/coverImage'
import { dateTexts } from './texts/dates'
import { documentListTexts } from './texts/documentLists'
import { documentNotificationTexts } from './texts/documentNotifications'
import { documentTexts } from './texts/documents'
import { emojiTexts } from './texts/emoji'
import { exchangedTaskTexts } from './texts/exchangedTasks'
import { fileTexts } from './texts/files'
import { filterTexts } from './texts/filters'
import { guideTexts } from './texts/guides'
import { helpTexts } from './texts/help'
import { homeTexts } from './texts/home'
import { ideaBankTexts } from './texts/ideaBank'
import { kitTexts } from './texts/kit'
import { mapListTexts } from './texts/mapLists'
import { mapScreenTexts } from './texts/mapScreen'
import { mapSettingsTexts } from './texts/mapSettings'
import { mapToolTexts } from './texts/mapTools'
import { markupTexts } from './texts/markup'
import { memberTexts } from './texts/members'
import { mindMapGuideTexts } from './texts/mindMapGuide'
import { mindMapTexts } from './texts/mindMaps'
import { newMapTexts } from './texts/newMap'
import { newTaskBoardTexts } from './texts/newTaskBoard'
import { notebookTexts } from './texts/notebook'
import { notesEditorTexts } from './texts/notesEditor'
import { notificationCardTexts } from './texts/notificationCards'
import { notificationListTexts } from './texts/notificationList'
import { notificationTexts } from './texts/notifications'
import { peopleTexts } from './texts/people'
import { pickerTexts } from './texts/pickers'
import { plannerTexts } from './texts/planner'
import { ratingTexts } from './texts/rating'
import { richTextTexts } from './texts/richText'
import { searchTexts } from './texts/search'
import { settingsTexts } from './texts/settings'
import { sharesTexts } from './texts/shares'
import { shellTexts } from './texts/shell'
import { sidebarTexts } from './texts/sidebar'
import { signInTexts } from './texts/signIn'
import { signUpTexts } from './texts/signUp'
import { startUpTexts } from './texts/startUp'
import { statusTexts } from './texts/status'
import { taskBoardTexts } from './texts/taskBoards'
import { taskDateTexts } from './texts/taskDates'
import { taskFeedTexts } from './texts/taskFeed'
import { taskFormTexts } from './texts/taskForm'
import { taskHistoryTexts } from './texts/taskHistory'
import { taskLabelTexts } from './texts/taskLabels'
import { taskMenuTexts } from './texts/taskMenu'
import { taskPlaceTexts } from './texts/taskPlace'
import { taskReminderTexts } from './texts/taskReminders'
import { taskRowTexts } from './texts/taskRows'
import { taskScreenTexts } from './texts/taskScreen'
import { taskStatusTexts } from './texts/taskStatus'
import { taskTexts } from './texts/tasks'
import { taskTabTexts } from './texts/taskTabs'
import { topBarTexts } from './texts/topBar'
import { updatesTexts } from './texts/updates'
import { weekTexts } from './texts/weeks'
import { whiteboardCanvasTexts } from './texts/whiteboardCanvas'
import { whiteboardItemTexts } from './texts/whiteboardItems'
import { whiteboardPanelTexts } from './texts/whiteboardPanels'
import { whiteboardTexts } from './texts/whiteboards'
import { workflowGuideTexts } from './texts/workflowGuide'

/** Every file of texts stands here once. */
export const textAreas = [
  accountActionsTexts,
  accountTexts,
  afterSignUpTexts,
  archiveTexts,
  attachmentTexts,
  boardDetailsTexts,
  boardHistoryTexts,
  branchContentTexts,
  branchTexts,
  branchPageTexts,
  branchTaskTexts,
  branchStyleTexts,
  boardColumnTexts,
  chatScreenTexts,
  chatDialogTexts,
  chatListTexts,
  chatOverviewTexts,
  chatComposerTexts,
  chatMessageTexts,
  chatTexts,
  chatThreadTexts,
  checklistTexts,
  commentTexts,
  contactStateTexts,
  coverImageTexts,
  dateTexts,
  documentListTexts,
  documentNotificationTexts,
  documentTexts,
  emojiTexts,
  exchangedTaskTexts,
  fileTexts,
  filterTexts,
  guideTexts,
  helpTexts,
  homeTexts,
  ideaBankTexts,
  kitTexts,
  mapScreenTexts,
  mapSettingsTexts,
  mapToolTexts,
  mapListTexts,
  markupTexts,
  memberTexts,
  mindMapGuideTexts,
  mindMapTexts,
  newMapTexts,
  newTaskBoardTexts,
  notebookTexts,
  notesEditorTexts,
  notificationCardTexts,
  notificationListTexts,
  notificationTexts,
  peopleTexts,
  pickerTexts,
  plannerTexts,
  ratingTexts,
  richTextTexts,
  searchTexts,
  settingsTexts,
  sharesTexts,
  shellTexts,
  sidebarTexts,
  signInTexts,
  signUpTexts,
  startUpTexts,
  statusTexts,
  taskBoardTexts,
  taskDateTexts,
  taskFeedTexts,
  taskFormTexts,
  taskHistoryTexts,
  taskLabelTexts,
  taskPlaceTexts,
  taskReminderTexts,
  taskRowTexts,
  taskMenuTexts,
  taskScreenTexts,
  taskStatusTexts,
  taskTabTexts,
  taskTexts,
  topBarTexts,
  updatesTexts,
  weekTexts,
  whiteboardCanvasTexts,
  whiteboardItemTexts,
  whiteboardPanelTexts,
  whiteboardTexts,
  workflowGuideTexts,
] as const

type KeyOf<Area> = Area extends Texts ? keyof Area : never

/** The English wording of a text that has a row. */
export type TextKey = KeyOf<(typeof textAreas)[number]>

/** The texts of one language by key, with one entry for each plural form. */
export type TranslationTable = ReadonlyMap<string, string>

export function buildTable(areas: readonly Texts[], language: LanguageCode): TranslationTable {
  const table = new Map<string, string>()
  for (const area of areas) {
    for (const [key, row] of Object.entries(area)) addEntries(table, key, row, language)
  }
  return table
}

function addEntries(table: Map<string, string>, key: string, row: Row, language: LanguageCode) {
  if (!row.en) {
    const text = row[language]
    table.set(key, text === undefined ? key : joinParts(text))
    return
  }
  const { suffixes } = pluralRules[language]
  listForms(row[language], language).forEach((text, form) => {
    table.set(key + suffixes[form], joinParts(text))
  })
}

/** No line ends within "e-mail", "sub-ramo" or "is-gangen". */
const joinParts = (text: string) => text.replace(/\b(e|is|sub)-(?=[a-z])/gi, '$1\u2011')
