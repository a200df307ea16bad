/*
 * Maps types of notifications to functions that tell them as a sentence. For whole documents,
 * describeDocument makes such a function from a table of texts that go by event; comments and
 * mentions on the items inside a document choose their text themselves. When a document's
 * notification is told, data.type picks the text, getNames supplies the names and getValues lays
 * the event's own values over them before t fills the text. A notification that has no text here
 * gives false instead of a sentence.
 */
import type { TextValues, Translate } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'
import { valueXml } from '../../../i18n/valueXml'
import {
  type GetLabel,
  getPermissionGroupLabel,
  getProjectPermissionGroupLabel,
  getVisibilityLabel,
} from '../../documents/documentLabels'
import type { Sentence, Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

/** Task boards, mind maps and whiteboards, and mentions on what is in them. */
export const documentSentences: Sentences<NotificationData> = {
  PROJECT: describeDocument(getProjectPermissionGroupLabel, {
    NAME_UPDATED:
      '{{userName}} changed name of Task Board {{oldTaskBoardName}} to {{taskBoardName}}.',
    ARCHIVED: '{{userName}} archived Task Board {{taskBoardName}}.',
    UNARCHIVED: '{{userName}} unarchived Task Board {{taskBoardName}}.',
    DELETED: '{{userName}} deleted Task Board {{taskBoardName}}.',
    UNDELETED: '{{userName}} undeleted Task Board {{taskBoardName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Task Board {{taskBoardName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Task Board {{taskBoardName}}.',
    MEMBER_ADDED: '{{userName}} added you to Task Board {{taskBoardName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Task Board {{taskBoardName}} to {{permissionGroup}}.',
    INVITE_TO_PRESENTATION:
      '{{userName}} is Live Sharing the Task Board {{taskBoardName}}. Follow online',
  }),
  PAPER: describeDocument(getPermissionGroupLabel, {
    NAME_UPDATED: '{{userName}} changed name of Mind Map {{oldMindMapName}} to {{mindMapName}}.',
    ARCHIVED: '{{userName}} archived Mind Map {{mindMapName}}.',
    UNARCHIVED: '{{userName}} unarchived Mind Map {{mindMapName}}.',
    DELETED: '{{userName}} deleted Mind Map {{mindMapName}}.',
    UNDELETED: '{{userName}} undeleted Mind Map {{mindMapName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Mind Map {{mindMapName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Mind Map {{mindMapName}}.',
    MEMBER_ADDED: '{{userName}} added you to Mind Map {{mindMapName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Mind Map {{mindMapName}} to {{permissionGroup}}.',
    INVITE_TO_PRESENTATION:
      '{{userName}} is Live Sharing the Mind Map {{mindMapName}}. Follow online',
  }),
  PROJECT_BOARD: describeDocument(getPermissionGroupLabel, {
    NAME_UPDATED:
      '{{userName}} changed name of Whiteboard {{oldProjectBoardName}} to {{projectBoardName}}.',
    ARCHIVED: '{{userName}} archived Whiteboard {{projectBoardName}}.',
    UNARCHIVED: '{{userName}} unarchived Whiteboard {{projectBoardName}}.',
    DELETED: '{{userName}} deleted Whiteboard {{projectBoardName}}.',
    UNDELETED: '{{userName}} undeleted Whiteboard {{projectBoardName}}.',
    VISIBILITY_UPDATED:
      '{{userName}} changed visibility of Whiteboard {{projectBoardName}} to {{visibility}}.',
    MEMBER_REMOVED: '{{userName}} removed you from Whiteboard {{projectBoardName}}.',
    MEMBER_ADDED: '{{userName}} added you to Whiteboard {{projectBoardName}}.',
    MEMBER_PERMISSION_GROUP_UPDATED:
      '{{userName}} changed your permission level on Whiteboard {{projectBoardName}} to {{permissionGroup}}.',
  }),
  // Any other event on a branch makes the comparison false, and that false is the result.
  PAPER_ITEM: ({ type, addedByUserXml: userName, paperItemEntityXml: branchName }, t) =>
    type === 'COMMENT_ADDED' &&
    t('{{userName}} commented on {{branchName}}.', { userName, branchName }),
  // The mind map's own name is optional. Without it the sentence names just the branch and says in
  // words that it belongs to a mind map.
  PAPER_ITEM_MENTION: (data, t) => {
    const { addedByUserXml: userName, paperItemEntityXml: branchName } = data
    const { paperEntityXml: mindMapName } = data
    return mindMapName
      ? t('{{userName}} mentioned you in {{mindMapName}} on {{branchName}}', {
          userName,
          mindMapName,
          branchName,
        })
      : t('{{userName}} mentioned you on Mind Map branch {{branchName}}', { userName, branchName })
  },
  // Works like the mention on a branch: the whiteboard is named if its markup is there, else only
  // the element is.
  PROJECT_BOARD_ITEM_MENTION: (data, t) => {
    const { addedByUserXml: userName, projectBoardItemEntityXml: whiteboardElementName } = data
    const { projectBoardEntityXml: whiteboardName } = data
    return whiteboardName
      ? t('{{userName}} mentioned you in {{whiteboardName}} on {{whiteboardElementName}}', {
          userName,
          whiteboardName,
          whiteboardElementName,
        })
      : t('{{userName}} mentioned you on whiteboard element {{whiteboardElementName}}', {
          userName,
          whiteboardElementName,
        })
  },
}

/** Makes the sentence of one kind of documents from its texts, which go by what happened. */
function describeDocument(
  getPermissionLabel: GetLabel,
  texts: Readonly<Record<string, TextKey>>,
): Sentence<NotificationData> {
  // The table above calls describeDocument while the module is still loading, when getNames has no
  // value yet. That works because getNames is first read in this inner function, which runs once a
  // notification is told.
  return (data, t) => {
    // A missing type becomes the empty string, which is no key of the tables above, so the result
    // is false.
    const { type = '' } = data
    // Looks at the table's own keys only; a type such as "constructor" would otherwise find what
    // each object inherits and pass it on as a text.
    const text = Object.hasOwn(texts, type) && texts[type]
    // The order matters: for MEMBER_ADDED both parts have a userName, and the later one, who added
    // the user, has to win over the source user.
    return text ? t(text, { ...getNames(data), ...getValues(data, t, getPermissionLabel) }) : false
  }
}

/**
 * Offers the names of all three kinds of documents at once, and each text takes those that it has
 * placeholders for. A new placeholder for a name must be added here under exactly the same word.
 */
const getNames = (data: NotificationData): TextValues => ({
  userName: data.sourceUserEntityXml,
  taskBoardName: data.projectEntityXml,
  oldTaskBoardName: data.oldProjectEntityXml,
  mindMapName: data.paperEntityXml,
  oldMindMapName: data.oldPaperEntityXml,
  projectBoardName: data.projectBoardEntityXml,
  oldProjectBoardName: data.oldProjectBoardEntityXml,
})

/** What the texts of some events say besides, or otherwise. */
function getValues(data: NotificationData, t: Translate, getPermissionLabel: GetLabel): TextValues {
  // Whatever is returned here replaces the entry of the same name from getNames, even if its value
  // is undefined; there is no falling back to the source user.
  switch (data.type) {
    case 'MEMBER_ADDED':
      return { userName: data.addedByUserEntityXml }
    case 'INVITE_TO_PRESENTATION':
      return { userName: data.presenterUserEntityXml }
    // The data holds a code, which is turned into a translated label first and then into markup. A
    // missing code is looked up as the empty string.
    case 'VISIBILITY_UPDATED':
      return { visibility: valueXml(getVisibilityLabel(data.visibility ?? '', t)) }
    // The lookup is handed in because Task Boards have permission labels of their own, while mind
    // maps and whiteboards share theirs.
    case 'MEMBER_PERMISSION_GROUP_UPDATED':
      return { permissionGroup: valueXml(getPermissionLabel(data.permissionGroup ?? '', t)) }
    // For the remaining events, such as ARCHIVED or NAME_UPDATED, the names are enough.
    default:
      return {}
  }
}
