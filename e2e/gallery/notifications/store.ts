/*
 * Builds the store behind the notification cards. Small tables of people, tasks and feed items
 * supply both the notifications and the records these point to, so names and ids agree on both
 * sides. EXAMPLES holds the notifications by group, and they are flattened into records whose ids
 * begin with the group, which is how the cards find theirs. At the end the store's API and its
 * update method are replaced, so loading an entity gets a canned answer or none, and edits stay in
 * memory.
 */
import type { Done } from '../../../src/api/types'
import { applyPatches } from '../../../src/entities/patchEngine'
import { entityXml } from '../../../src/i18n/entityXml'
import { createStore } from '../page/createStore'

/**
 * Counts back from the moment of the call, so the ages on the cards stay the same whenever the
 * page is loaded. hoursAgo(2) lies 7,200,000 ms in the past.
 */
const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString()

const YES = { value: 'YES' }
/**
 * Shared by the project, the paper and the project board below, so a change here reaches all
 * three.
 */
const permissions = { project: YES, task: YES, discussion: YES }

/**
 * Spread into the USER records and into the `user` of each feed item. The key is the id in both
 * places.
 */
const PEOPLE = {
  ann: { fullname: 'Ann Lee', avatarPalette: 'PALETTE_8' },
  bob: { fullname: 'Bob Chen', avatarPalette: 'PALETTE_23' },
  yamada: { fullname: '山田太郎', avatarPalette: 'PALETTE_12' },
}

/**
 * Keys become task ids. The fields are spread over the defaults in the store below, so `groupId:
 * 'green'` wins over `red` for the two long names, while the other three tasks stay in `red`.
 */
const TASKS = {
  oak: { name: 'Order oak for the first thirty tables', zones: { me: { zone: 'NEXT' } } },
  legs: { name: 'Turn the legs' },
  glue: { name: 'Glue the tops' },
  japanese: {
    name: '秋のコレクションの色を選んで、リーズの印刷会社に見本と一緒に金曜日までに必ず送ってください。返事はまだ来ていません。',
    groupId: 'green',
  },
  german: {
    name: 'Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft benachrichtigen',
    groupId: 'green',
  },
}

/**
 * Takes text and id from the same entry, so the name inside a notification matches the record it
 * links to. The key type rejects a person who is not in PEOPLE.
 */
const nameOf = (person: keyof typeof PEOPLE) =>
  entityXml({ text: PEOPLE[person].fullname, type: 'USER', id: person })

const taskXml = (id: keyof typeof TASKS) => entityXml({ text: TASKS[id].name, type: 'TASK', id })

/**
 * These four ids have to match the keys of the PROJECT, PAPER, PAPER_ITEM and PROJECT_BOARD
 * records in the store.
 */
const board = entityXml({ text: 'Workshop', type: 'PROJECT', id: 'board' })
const map = entityXml({ text: 'Opening party', type: 'PAPER', id: 'map' })
const branch = entityXml({ text: 'Cinnamon buns', type: 'PAPER_ITEM', id: 'branch' })
const whiteboard = entityXml({ text: 'Catalogue', type: 'PROJECT_BOARD', id: 'whiteboard' })

/**
 * The `_id` is what `wrote` and the `commentId` of a mention refer to. `buns` exists on the paper
 * item, whereas no record holds `deleted`, so that mention covers a comment that cannot be found.
 */
const comment = (_id: string, addedBy: string, text: string) => ({
  _id,
  addedBy,
  addedAt: hoursAgo(2),
  text,
})

/**
 * A feed item about a comment carries only the comment's id as its value, and the text stays with
 * the task. wrote('delivery', 'ann') therefore relies on the comment `delivery`, which the store
 * gives to every task.
 */
const wrote = (_id: string, person: keyof typeof PEOPLE) => ({
  type: 'UPDATE_COMMENTS_ADD',
  user: { _id: person, ...PEOPLE[person] },
  data: { value: _id },
})

/**
 * For changes other than comments. The old and new values sit in `data` itself, and as `data` is
 * spread last it could also override `i18nCompatible`.
 */
const did = (type: string, person: keyof typeof PEOPLE, data: object) => ({
  type,
  user: { _id: person, ...PEOPLE[person] },
  data: { i18nCompatible: true, ...data },
})

/**
 * The date stands only in the attribute, and the element has no text, so whoever renders it has to
 * format the date.
 */
const day = (date: string) => `<userdate date="${date}" hastime="false"></userdate>`
/**
 * Fixed dates, unlike the ages from `hoursAgo`: the due date moves from 4 to 8 March 2030. Both
 * `legsMoved` and `glueMoved` use them.
 */
const moved = {
  oldDueAtText: day('2030-03-04T00:00:00.000Z'),
  dueAtText: day('2030-03-08T00:00:00.000Z'),
}

/**
 * Feed items by id, each tied to a key of TASKS through `taskId`. The ids `japanese` and `german`
 * also name tasks, which does no harm because the two kinds live in separate collections.
 */
const ENTRIES: Record<string, { taskId: string } & object> = {
  comment: { taskId: 'oak', ...wrote('delivery', 'ann') },
  status: {
    taskId: 'oak',
    ...did('UPDATE_STATUS', 'bob', { oldValue: 'NOT_STARTED', value: 'IN_PROGRESS' }),
  },
  urgency: {
    taskId: 'oak',
    ...did('UPDATE_URGENCY', 'bob', { oldValue: 'NORMAL', value: 'HIGH' }),
  },
  tag: { taskId: 'oak', ...did('UPDATE_TAGS_ADD', 'yamada', { value: 'wood' }) },
  notes: { taskId: 'oak', ...did('UPDATE_NOTES', 'ann', {}) },
  legsMoved: { taskId: 'legs', ...did('UPDATE_DUE_AT', 'ann', moved) },
  glueMoved: { taskId: 'glue', ...did('UPDATE_DUE_AT', 'ann', moved) },
  japanese: { taskId: 'japanese', ...wrote('long', 'yamada') },
  german: { taskId: 'german', ...did('UPDATE_NAME', 'bob', { oldValue: 'X', value: 'Y' }) },
}

/**
 * Makes references, not feed items: entries('notes', 'tag') gives two objects with the ids `notes`
 * and `tag`. The ids are plain strings, so the compiler does not notice one that is missing from
 * ENTRIES.
 */
const entries = (...ids: string[]) => ids.map((taskFeedItemId) => ({ taskFeedItemId }))

/**
 * The document comes as entity XML, so one shape serves papers and projects. Only
 * DOCUMENT_TRANSFER_CREATED adds a `documentType` to it.
 */
const transfer = (documentEntityXml: string) => ({
  sourceUserEntityXml: nameOf('bob'),
  documentEntityXml,
  url: '/transfers',
})

/**
 * Messages come first, then tasks: invite(1, 3) means one message and three tasks. The examples
 * also cover no messages, and neither messages nor tasks.
 */
const invite = (messages: number, tasks: number) => ({
  userEntityXml: nameOf('bob'),
  inviterUserId: 'bob',
  numberMessagesReceived: messages,
  numberTasksReceived: tasks,
})

/**
 * Spread into every notification about the discussion. `discussionId` has to match the key of the
 * DISCUSSION record, and the name is repeated here because the notification carries its own copy.
 */
const chat = {
  discussionId: 'chat',
  discussionType: 'MULTI_USER',
  discussionNameData: { discussionName: 'Deliveries', discussionType: 'MULTI_USER' },
}

/**
 * One notification before it has an id or a time. Some examples carry a finished `text` in place
 * of `data`, so both are optional. Everything except `data` is copied onto the record as it
 * stands.
 */
interface Example {
  type: string
  data?: object
  text?: string
  dismissed?: boolean
}

/** In the order of the page. */
const EXAMPLES = {
  TASK: [
    {
      type: 'TASK',
      data: {
        taskId: 'oak',
        taskEntityXml: taskXml('oak'),
        taskFeedItems: entries('notes', 'tag', 'urgency', 'status', 'comment'),
      },
    },
    {
      type: 'TASK',
      data: { taskId: 'legs', taskEntityXml: taskXml('legs'), taskFeedItems: entries('legsMoved') },
    },
    {
      type: 'MENTION',
      data: {
        taskId: 'oak',
        taskEntityXml: taskXml('oak'),
        userEntityXml: nameOf('ann'),
        taskFeedItems: entries('comment'),
      },
    },
    {
      type: 'DEPENDANT_TASKS',
      data: { taskFeedItems: entries('legsMoved', 'glueMoved') },
    },
    { type: 'REMINDER', data: { taskId: 'legs', taskEntityXml: taskXml('legs'), notes: 'Call!' } },
    {
      type: 'TASK_CONGRATS',
      data: {
        congratsUserIds: ['ann'],
        congratsUserNames: ['Ann Lee'],
        taskId: 'glue',
        taskName: 'Glue the tops',
      },
    },
    ...['EMAIL', 'EVERNOTE', 'GMAIL_GADGET', 'VINDREL', 'OUTLOOK', undefined].map((origin) => ({
      type: 'INBOX_TASK',
      data: { taskId: 'glue', taskEntityXml: taskXml('glue'), origin },
    })),
  ],
  MENTIONS: [
    {
      type: 'DISCUSSION_MENTION',
      data: { ...chat, discussionMessageId: 'message', userEntityXml: nameOf('yamada') },
    },
    {
      type: 'PAPER_ITEM_MENTION',
      data: {
        paperItemId: 'branch',
        paperItemEntityXml: branch,
        paperEntityXml: map,
        commentId: 'buns',
        addedByUserXml: nameOf('ann'),
      },
    },
    {
      type: 'PROJECT_BOARD_ITEM_MENTION',
      data: {
        projectBoardItemId: 'element',
        projectBoardItemEntityXml: entityXml({
          text: 'Two pages on how an ash becomes a chair',
          type: 'PROJECT_BOARD_ITEM',
          id: 'element',
        }),
        projectBoardEntityXml: whiteboard,
        commentId: 'deleted',
        addedByUserXml: nameOf('bob'),
      },
    },
  ],
  DOCUMENTS: [
    {
      type: 'PROJECT',
      data: {
        type: 'MEMBER_ADDED',
        projectId: 'board',
        projectEntityXml: board,
        addedByUserEntityXml: nameOf('ann'),
      },
    },
    {
      type: 'PAPER',
      data: {
        type: 'MEMBER_ADDED',
        paperId: 'map',
        paperEntityXml: map,
        addedByUserEntityXml: nameOf('ann'),
      },
    },
    {
      type: 'PAPER_ITEM',
      data: { paperItemId: 'branch' },
      text: `${nameOf('bob')} commented on ${branch}`,
    },
    {
      type: 'PROJECT_BOARD',
      data: {
        type: 'MEMBER_ADDED',
        projectBoardId: 'whiteboard',
        projectBoardEntityXml: whiteboard,
        addedByUserEntityXml: nameOf('yamada'),
      },
    },
    { type: 'DOCUMENT_TRANSFER_CREATED', data: { ...transfer(map), documentType: 'PAPER' } },
    { type: 'PROJECT_TRANSFER_CREATED', data: transfer(board) },
    { type: 'DOCUMENT_TRANSFER_ACCEPTED', data: transfer(board) },
    { type: 'DOCUMENT_TRANSFER_REJECTED', data: transfer(board) },
    { type: 'DOCUMENT_TRANSFER_CANCELED', data: transfer(board) },
    ...['ACCEPTED', 'REJECTED', 'CANCELED'].map((state) => ({
      type: `PROJECT_TRANSFER_${state}`,
      text: `The transfer of ${board} was ${state.toLowerCase()}.`,
    })),
  ],
  PEOPLE: [
    { type: 'CONTACT_INVITE', data: invite(1, 3) },
    { type: 'CONTACT_INVITE', data: invite(0, 2) },
    { type: 'UNREAD_DISCUSSION', data: chat },
    {
      type: 'DISCUSSION',
      data: { ...chat, type: 'CREATED', sourceUserEntityXml: nameOf('bob') },
    },
    { type: 'PULSE', data: { type: 'COMMENT_ADDED', userEntityXml: nameOf('ann') } },
    { type: 'PULSE_MENTION', data: { userEntityXml: nameOf('ann') } },
    {
      type: 'USER_GROUP',
      data: {
        type: 'MEMBER_ADDED',
        addedByUserEntityXml: nameOf('ann'),
        userGroupEntityXml: entityXml({ text: 'Shop', type: 'USER_GROUP', id: 'shop' }),
      },
    },
    { type: 'SIGNUP_VIA_INVITE', data: { userEntityXml: nameOf('bob') } },
    { type: 'CONTACT_BLOCKED', data: { blockedUserEntiyXml: nameOf('bob') } },
    { type: 'VELTA_TEAM_INVITE_CREATED', data: { userEntityXml: nameOf('bob'), url: '/team' } },
    ...['VELTA_TEAM_INVITE_ACCEPTED', 'VELTA_TEAM_INVITE_REJECTED', 'VELTA_TEAM_INVITE_REVOKED'],
    ...['REMOVED_FROM_VELTA_TEAM', 'LEFT_VELTA_TEAM'],
  ].map((each) =>
    typeof each === 'string' ? { type: each, data: { userEntityXml: nameOf('bob') } } : each,
  ),
  SERVICE: [
    { type: 'EVERNOTE_REAUTH', data: { expired: false, url: '/integrations' } },
    { type: 'MESSAGE', text: 'Your boards now open faster, also on older phones.' },
    { type: 'SOMETHING_NEW', text: 'Of a type that this version doesn’t know.' },
  ],
  LONG: [
    {
      type: 'TASK',
      data: {
        taskId: 'japanese',
        taskEntityXml: taskXml('japanese'),
        taskFeedItems: entries('japanese'),
      },
    },
    {
      type: 'TASK',
      data: {
        taskId: 'german',
        taskEntityXml: taskXml('german'),
        taskFeedItems: entries('german'),
      },
    },
    { type: 'INBOX_TASK', data: { taskId: 'german', taskEntityXml: taskXml('german') } },
  ],
  DISMISSED: [
    {
      type: 'TASK',
      dismissed: true,
      data: { taskId: 'legs', taskEntityXml: taskXml('legs'), taskFeedItems: entries('legsMoved') },
    },
    { type: 'CONTACT_INVITE', dismissed: true, data: invite(0, 0) },
    {
      type: 'DISCUSSION_MENTION',
      dismissed: true,
      data: { ...chat, discussionMessageId: 'message', userEntityXml: nameOf('yamada') },
    },
  ],
  MISSING: ['slow', 'gone', 'broken'].flatMap((id) => [
    {
      type: 'TASK',
      data: {
        taskId: id,
        taskEntityXml: entityXml({ text: `A task that is ${id}`, type: 'TASK', id }),
        taskFeedItems: [],
      },
    },
    {
      type: 'DISCUSSION_MENTION',
      data: { ...chat, discussionMessageId: id, userEntityXml: nameOf('yamada') },
    },
    {
      type: 'PROJECT',
      data: {
        type: 'MEMBER_ADDED',
        projectId: id,
        projectEntityXml: entityXml({ text: `Board ${id}`, type: 'PROJECT', id }),
        addedByUserEntityXml: nameOf('ann'),
      },
    },
  ]),
} satisfies Record<string, Example[]>

/**
 * `satisfies` checks the examples without widening the keys, so this is the union of the actual
 * group names and not `string`. A new group in EXAMPLES is accepted by the cards with no change
 * here.
 */
export type ExampleGroup = keyof typeof EXAMPLES

/**
 * Each notification gets its group and index as its id, so the first task example is `TASK 0`. Its
 * timestamp is index + 1 hours ago, which makes the first of a group the newest. Inserting an
 * example shifts the ids and ages of those after it. `data` is spread after `i18nCompatible`, so
 * an example without data still gets that flag.
 */
export const store = createStore({
  USER: { me: { fullname: 'Mia Berg' }, ...PEOPLE },
  PROJECT: { board: { name: 'Workshop', permissions, members: [{ userId: 'me' }] } },
  GROUP: { red: { style: 'STYLE_3' }, green: { style: 'STYLE_5' } },
  TASK: Object.fromEntries(
    Object.entries(TASKS).map(([id, task]) => [
      id,
      {
        projectId: 'board',
        groupId: 'red',
        comments: [
          comment('delivery', 'ann', 'They deliver on Monday :tada: https://example.com/oak'),
          comment('long', 'yamada', '見本はもう届きましたか？'.repeat(12)),
        ],
        ...task,
      },
    ]),
  ),
  TASK_FEED_ITEM: Object.fromEntries(
    Object.entries(ENTRIES).map(([id, entry]) => [id, { createdAt: hoursAgo(3), ...entry }]),
  ),
  PAPER: { map: { name: 'Opening party', permissions } },
  PAPER_ITEM: {
    branch: {
      type: 'node',
      paperId: 'map',
      text: 'Cinnamon buns',
      comments: [comment('buns', 'ann', 'Shall we order sixty?')],
    },
  },
  PROJECT_BOARD: { whiteboard: { name: 'Catalogue', permissions } },
  PROJECT_BOARD_ITEM: { element: { type: 'TEXT', projectBoardId: 'whiteboard', comments: [] } },
  DISCUSSION: {
    chat: {
      name: 'Deliveries',
      type: 'MULTI_USER',
      members: [{ userId: 'me' }, { userId: 'ann' }],
    },
  },
  DISCUSSION_MESSAGE: {
    message: {
      discussionId: 'chat',
      createdBy: 'yamada',
      createdAt: hoursAgo(1),
      text: 'The van comes at nine, see https://example.com/van',
      reactions: [{ addedBy: 'ann', emoji: '👍', addedAt: hoursAgo(1) }],
    },
  },
  NOTIFICATION: Object.fromEntries(
    Object.entries<Example[]>(EXAMPLES).flatMap(([group, examples]) =>
      examples.map(({ data, ...example }, index) => [
        `${group} ${index}`,
        { ...example, timestamp: hoursAgo(index + 1), data: { i18nCompatible: true, ...data } },
      ]),
    ),
  ),
})

/** What the service says of entities that the store lacks. */
const ANSWERS: Record<string, { status: number; body: unknown } | undefined> = {
  gone: { status: 404, body: { error: { code: 'NOT_FOUND' } } },
  broken: { status: 500, body: null },
}

/**
 * Picks the outcome by id: `gone` gets a 404 and `broken` a 500. An id without an entry, such as
 * `slow`, never gets a call of `done`, so whatever waits for it keeps loading.
 */
const getEntity = ({ entityId }: { entityId: string }, done: Done) => {
  const answer = ANSWERS[entityId]
  // The timeout lets the caller receive the handle returned below before `done` runs, in the order
  // a real request would have.
  if (answer) setTimeout(() => done(answer))
  return { abort() {} }
}
// Set on this one instance, since createStore builds the manager with a null service. The cast
// hides that `getEntity` is the only method, so calling another one throws.
store.getAPI = () => ({ getEntity }) as never
// Applies the patches to the entity in place and sends nothing, because the manager has no
// outbound message manager either. A change made on a card lasts until the page reloads.
store.updateEntity = ({ entity, patches }) => {
  applyPatches(entity, patches)
  return undefined
}
