import { i18n } from '../../i18n/i18n'
import { strictTranslate } from '../testing/strictTranslate'
import { NotificationModel } from './NotificationModel'
import type { NotificationData } from './notificationTexts/notificationData'

beforeEach(async () => {
  await i18n.changeLanguage('en')
  jest.spyOn(console, 'log').mockReturnValue()
})

type Type = keyof typeof NotificationModel.Types

/** The markup of each name reads as that name. */
const names: NotificationData = {
  addedByUserEntityXml: 'ADDER',
  addedByUserXml: 'ADDER',
  answererEntityXml: 'ANSWERER',
  documentEntityXml: 'DOCUMENT',
  presenterUserEntityXml: 'PRESENTER',
  sourceUserEntityXml: 'SOURCE',
  userEntityXml: 'USER',
  taskEntityXml: 'TASK',
  paperItemEntityXml: 'BRANCH',
  projectBoardItemEntityXml: 'ITEM',
  userGroupEntityXml: 'GROUP',
  oldUserGroupEntityXml: 'OLD GROUP',
}

function read(type: string | null, data: object): string {
  const all = { i18nCompatible: true, ...names, ...data }
  const notification = new NotificationModel({ type: type as Type, text: 'stored', data: all })
  return notification.getText(strictTranslate)
}

const chat = (name: string, attributes = 'type="DISCUSSION" id="chat"') =>
  `<entity ${attributes} dynamiccontenttype="DISCUSSION_NAME">${name}</entity>`

test.each<[Type | null, NotificationData, string]>([
  ['TASK', {}, 'Updates to TASK'],
  ['TASK', { i18nCompatible: false }, 'stored'],
  ['MESSAGE', {}, 'stored'],
  [null, {}, 'stored'],
  ['MENTION', {}, 'USER mentioned you on TASK.'],
  [
    'DISCUSSION_MENTION',
    { discussionId: 'chat', discussionNameData: { discussionName: 'R&D' } },
    `USER mentioned you in ${chat('R&amp;D')}.`,
  ],
  ['PULSE_MENTION', { replyDiscussionMessageId: '' }, 'USER mentioned you in their pulse'],
  [
    'PULSE_MENTION',
    { replyDiscussionMessageId: 'a' },
    'USER mentioned you in a pulse for ANSWERER',
  ],
  ['PAPER_ITEM', {}, 'stored'],
  ['PAPER_ITEM', { type: 'COMMENT_ADDED' }, 'ADDER commented on BRANCH.'],
  ['PAPER_ITEM_MENTION', {}, 'ADDER mentioned you on Mind Map branch BRANCH'],
  ['PAPER_ITEM_MENTION', { paperEntityXml: 'MAP' }, 'ADDER mentioned you in MAP on BRANCH'],
  ['PROJECT_BOARD_ITEM_MENTION', {}, 'ADDER mentioned you on whiteboard element ITEM'],
  ['PROJECT_TRANSFER_ACCEPTED', {}, 'stored'],
  [
    'DOCUMENT_TRANSFER_CREATED',
    { documentType: 'PROJECT_BOARD' },
    'SOURCE wants to transfer the Whiteboard DOCUMENT to you.',
  ],
  ['DOCUMENT_TRANSFER_CREATED', {}, 'SOURCE wants to transfer the Task Board DOCUMENT to you.'],
  [
    'DOCUMENT_TRANSFER_CANCELED',
    { paperId: 'a', projectBoardId: 'b' },
    'SOURCE sent you a Mind Map transfer request for DOCUMENT but it has been canceled.',
  ],
  ['CONTACT_INVITE', { inviteResent: true }, 'USER still wants to connect with you'],
  [
    'CONTACT_BLOCKED',
    { blockedUserEntiyXml: 'BO', blockedByUserEntityXml: 'CY' },
    'You have blocked BO, they have been unassigned from any tasks you assigned to them.',
  ],
  ['CONTACT_BLOCKED', {}, 'stored'],
  ['INBOX_TASK', {}, 'Task created: TASK'],
  ['INBOX_TASK', { origin: 'EMAIL' }, 'Task created from email: TASK'],
  ['INBOX_TASK', { origin: 'GMAIL_GADGET' }, 'Task created by GMail: TASK'],
  ['USER_GROUP', { type: 'NAME_UPDATED' }, 'SOURCE changed name of group OLD GROUP to GROUP.'],
  ['PULSE', { type: 'COMMENT_ADDED' }, 'USER commented on your pulse.'],
  ['PULSE', { type: 'toString' }, 'stored'],
])('%s with %j', (type, data, text) => {
  expect(read(type, data)).toBe(text)
})

const shared = {
  ARCHIVED: 'SOURCE archived KIND NEW.',
  UNARCHIVED: 'SOURCE unarchived KIND NEW.',
  DELETED: 'SOURCE deleted KIND NEW.',
  UNDELETED: 'SOURCE undeleted KIND NEW.',
  NAME_UPDATED: 'SOURCE changed name of KIND OLD to NEW.',
  VISIBILITY_UPDATED: 'SOURCE changed visibility of KIND NEW to <value>Public</value>.',
  MEMBER_REMOVED: 'SOURCE removed you from KIND NEW.',
  MEMBER_ADDED: 'ADDER added you to KIND NEW.',
  MEMBER_PERMISSION_GROUP_UPDATED:
    'SOURCE changed your permission level on KIND NEW to <value>Read Only</value>.',
  INVITE_TO_PRESENTATION: 'PRESENTER is Live Sharing the KIND NEW. Follow online',
}

test.each<[Type, string, NotificationData]>([
  ['PROJECT', 'Task Board', { projectEntityXml: 'NEW', oldProjectEntityXml: 'OLD' }],
  ['PAPER', 'Mind Map', { paperEntityXml: 'NEW', oldPaperEntityXml: 'OLD' }],
  [
    'PROJECT_BOARD',
    'Whiteboard',
    { projectBoardEntityXml: 'NEW', oldProjectBoardEntityXml: 'OLD' },
  ],
])('%s tells of all that happens to a %s', (type, kind, documentNames) => {
  const label = { visibility: 'PUBLIC', permissionGroup: 'READ_ONLY', ...documentNames }
  for (const [event, text] of Object.entries(shared)) {
    const isUntold = type === 'PROJECT_BOARD' && event === 'INVITE_TO_PRESENTATION'
    const expected = isUntold ? 'stored' : text.replace('KIND', kind)
    expect(read(type, { ...label, type: event })).toBe(expected)
  }
  const event = 'MEMBER_PERMISSION_GROUP_UPDATED'
  const onlyTasks = read(type, { ...label, type: event, permissionGroup: 'ASSIGNED_TASKS' })
  expect(onlyTasks === 'stored').toBe(type !== 'PROJECT')
  expect(read(type, { ...label, type: 'VISIBILITY_UPDATED', visibility: 'NEW' })).toBe('stored')
})

test('congratulations name who came last and count the others', () => {
  const congratulate = (...users: string[]) =>
    read('TASK_CONGRATS', {
      congratsUserIds: users.map((name) => name.toLowerCase()),
      congratsUserNames: users,
      taskId: 'task',
      taskName: 'Saw & glue',
    })
  const task = '<entity type="TASK" id="task">Saw &amp; glue</entity>'
  const cy = '<entity type="USER" id="cy" dynamiccontenttype="USER_NAME">Cy</entity>'
  expect(congratulate('Cy')).toBe(`${cy} congratulated you on completing ${task}.`)
  expect(congratulate('Ann', 'Bo', 'Cy')).toBe(
    `${cy} and <entities type="USER" ids="ann,bo">2 others</entities> congratulated you on completing ${task}.`,
  )
  expect(congratulate()).toBe('stored')
})

describe('chats', () => {
  const readChat = (type: Type, data: NotificationData) =>
    read(type, { discussionId: 'chat', discussionNameData: { discussionName: 'New' }, ...data })

  test.each<[NotificationData, string]>([
    [{ type: 'CREATED' }, `SOURCE added you to chat ${chat('New')}.`],
    [{ type: 'MEMBER_ADDED' }, `ADDER added you to ${chat('New')}.`],
    [
      { type: 'ATTACHMENT_ADDED', attachmentIds: ['1', '2'] },
      `SOURCE uploaded 2 attachments to ${chat('New')}.`,
    ],
    [
      { type: 'NAME_UPDATED', oldDiscussionNameData: { discussionName: '<Old>' } },
      'SOURCE changed name of chat <entity type="DISCUSSION" id="chat">&lt;Old&gt;</entity> to ' +
        '<entity type="DISCUSSION" id="chat">New</entity>.',
    ],
  ])('changed with %j', (data, text) => {
    expect(readChat('DISCUSSION', data)).toBe(text)
  })

  test.each<[NotificationData, string]>([
    [{}, `You have unread messages in ${chat('New')}`],
    [
      { discussionNameData: { discussionType: 'ONE_TO_ONE' } },
      `You have unread messages in your chat with ${chat('yourself')}`,
    ],
    [
      { discussionNameData: { discussionType: 'MULTI_USER', memberNames: ['Ann', 'Bo'] } },
      `You have unread messages in the chat with ${chat('Ann and Bo')}`,
    ],
    [
      {
        discussionType: 'PAPER',
        parentId: 'map',
        discussionNameData: { discussionType: 'PAPER', paperName: 'Ideas' },
      },
      'You have unread messages in your discussion on ' +
        '<entity type="PAPER" id="map" dynamiccontenttype="PAPER_NAME">Ideas</entity>',
    ],
    [{ discussionNameData: {} }, 'stored'],
  ])('unread with %j', (data, text) => {
    expect(readChat('UNREAD_DISCUSSION', data)).toBe(text)
  })
})

test('each predicate is for a type of its own', () => {
  const predicates = Object.getOwnPropertyNames(NotificationModel.prototype).filter((name) =>
    name.startsWith('isType'),
  ) as 'isTypeTask'[]
  const holding = predicates.map((name) =>
    Object.values(NotificationModel.Types).filter((type) =>
      new NotificationModel({ type })[name](),
    ),
  )
  expect(holding.filter(({ length }) => length !== 1)).toEqual([])
  expect(new Set(holding.flat()).size).toBe(37)
})
