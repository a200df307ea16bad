/*
 * Fills the shared store with people, tasks and feed entries when the module loads, and replaces
 * the calls that would need a server. The data in `examples` is flattened to pairs of type and
 * data, and `entry` turns each pair into a stored model. All entries draw on one counter for id
 * and age, so the order of the calls decides which is newest. Importers must therefore take the
 * exported entries as they are and use `createHistory` for more.
 */
import type { Api } from '../../../src/api/Api'
import type { Done } from '../../../src/api/types'
import { entityXml } from '../../../src/i18n/entityXml'
import type { ReactionRecord } from '../../../src/models/attributeTypes'
import type { TaskFeedItemModel } from '../../../src/models/tasks/history/TaskFeedItemModel'
import type { Types } from '../../../src/models/tasks/history/taskFeedItemAttributes'
import { store } from '../emoji/feed'

/** Nobody has the entities that the store lacks. */
const getEntity = (_: unknown, done: Done) => done({ status: 404, body: null })
/** All entries are held. */
const getTaskFeedItems = (_: unknown, done: Done) =>
  done({ status: 200, body: { taskFeedItems: [], more: false } })
/**
 * The two handlers come last in the literal, so they win over those of the store's own API. Both
 * call `done` at once, before they return.
 */
const api = { ...store.getAPI(), getEntity, getTaskFeedItems } as unknown as Api
// The object is built once, outside the function, so each call returns the same one.
store.getAPI = () => api
Object.assign(store, { outboundMessageManager: { getPendingUpdates: () => [] } })

const permissions = { project: { value: 'YES' }, task: { value: 'YES' } } as const
/**
 * Gives the time that many minutes ago as ISO text: `minutes(2)` lies 120,000 ms before the moment
 * of the call.
 */
const minutes = (count: number) => new Date(Date.now() - count * 60_000).toISOString()

const longName =
  'Maximiliane Alexandra Wilhelmina von Hohenberg-Lichtenstein zu Altenburg und Neuenburg'

const people = {
  ann: { fullname: 'Ann Lee', avatarPalette: 'PALETTE_8', lastActiveAt: minutes(2) },
  bob: { fullname: 'Bob Chen', avatarPalette: 'PALETTE_23' },
  long: { fullname: longName, avatarPalette: 'PALETTE_12' },
}
// The key becomes the user's id, the same one that entries and reactions refer to.
for (const [_id, person] of Object.entries(people))
  store.getCollection('USER').add({ _id, ...person })
/**
 * Adding an array gives the models back in the same order, which is what the destructuring relies
 * on. The first task is completed and has congratulations; the second exists to carry the long
 * history.
 */
const [oak, legs] = store.getCollection('TASK').add([
  {
    _id: 'oak',
    name: 'Order oak for the first thirty tables',
    projectId: 'board',
    status: 'COMPLETED',
    completedBy: 'ann',
    congrats: [
      { userId: 'bob', addedAt: minutes(9) },
      { userId: 'long', addedAt: minutes(8) },
    ],
  },
  { _id: 'legs', name: 'Turn the legs', permissions },
])

export const task = oak
export const otherTask = legs
/** Not among the boards that other examples offer. */
export const project = store.getCollection('PROJECT').build({ _id: 'board', permissions } as object)

const day = (date: string) => `<userdate date="${date}" hastime="false"></userdate>`
/**
 * Two days of the same week, so that a change of date has an earlier and a later value.
 */
const [monday, friday] = [day('2030-03-04T00:00:00.000Z'), day('2030-03-08T00:00:00.000Z')]
/**
 * The text serves as the id too, so the same name always gives the same group.
 */
const category = (text: string) => entityXml({ text, type: 'GROUP', id: text })
const userEntityXml = entityXml({ text: 'Ann Lee', type: 'USER', id: 'ann' })
const ownEntityXml = entityXml({ text: 'Mia Berg', type: 'USER', id: 'me' })
/**
 * Encoding is needed because a bare "#" would start the fragment of the address and cut the
 * picture off: "#3293e3" has to become "%233293e3".
 */
const picture = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><path fill="${colour}" d="M0 0h4v4H0z"/><path fill="#fff8" d="M0 4l4-3v3z"/></svg>`,
  )}`
/**
 * The shape of a plain change: `from(20, 60)` gives `{ oldValue: 20, value: 60 }`.
 */
const from = (oldValue: unknown, value: unknown) => ({ oldValue, value })
const fair = { notes: 'Design fair' }

/** About a board, or shown by examples of their own. */
type Elsewhere =
  | 'PROJECT_CREATE'
  | 'GROUP_CREATE'
  | 'GROUP_UPDATE_NAME'
  | 'UPDATE_MEMBER_ADD'
  | 'UPDATE_MEMBER_REMOVE'
  | 'UPDATE_COMMENTS_ADD'
  | 'UPDATE_COVER_IMAGE'

/** Every kind of a task's entries, with what the service tells of them. */
const examples: Record<Exclude<keyof typeof Types, Elsewhere>, object[]> = {
  CREATE: [{}],
  UPDATE_NAME: [from('Order oak', 'Order oak for the first thirty tables')],
  UPDATE_GROUP_ID: [
    { groupEntityXml: category('To buy') },
    { previousGroupEntityXml: category('To buy'), groupEntityXml: category('Ordered') },
    { previousGroupEntityXml: category('Ordered') },
  ],
  UPDATE_PROJECT_ID: [from('garden', 'board')],
  UPDATE_PROJECT_ID_SOURCE: [from('unknown', 'board')],
  UPDATE_START_AT: [{ startAtText: monday }],
  UPDATE_DUE_AT: [{ oldDueAtText: monday, dueAtText: friday }, { oldDueAtText: friday }],
  UPDATE_IMPORTANCE: [from('NORMAL', 'VHIGH')],
  UPDATE_URGENCY: [from('HIGH', 'NORMAL')],
  UPDATE_SIZE: [from('MEDIUM', 'LARGE')],
  UPDATE_PERCENT_COMPLETE: [from(20, 60)],
  UPDATE_NOTES: [{}],
  UPDATE_TAGS_ADD: [{ value: 'wood & <steel>' }],
  UPDATE_TAGS_REMOVE: [{ value: 'wood & <steel>' }],
  UPDATE_ASSIGNED_ADD: [{ userEntityXml }],
  UPDATE_ASSIGNED_REMOVE: [{ userEntityXml: ownEntityXml }],
  UPDATE_SUBTASKS_ADD: [{ value: { name: 'Ask for three offers' } }],
  UPDATE_SUBTASKS_UPDATE_NAME: [from('Ask for three offers', 'Ask for four offers')],
  UPDATE_SUBTASKS_UPDATE_STATUS: [
    { value: 'COMPLETED', name: 'Ask for four offers' },
    { value: 'NOT_STARTED', name: 'Ask for four offers' },
  ],
  UPDATE_SUBTASKS_REMOVE: [{ value: { name: 'Ask for four offers' } }],
  DEPENDENCY_CREATE: [{ predecessorTaskId: 'oak', successorTaskId: 'legs' }],
  UPDATE_ACTION_ZONE: [
    { ...from(null, 'NOW'), userEntityXml },
    { ...from('NOW', 'LATER'), userEntityXml },
  ],
  UPDATE_ACTION_ZONE_REMOVE: [{ userEntityXml }],
  UPDATE_IMPORTANT_DATE_ADD: [{ value: fair, date: monday }],
  UPDATE_IMPORTANT_DATE_UPDATE_DATE: [{ value: fair, oldDate: monday, date: friday }],
  UPDATE_IMPORTANT_DATE_UPDATE_NOTES: [from(fair, { notes: 'Design fair, hall 4' })],
  UPDATE_IMPORTANT_DATE_REMOVE: [{ value: fair, date: friday }],
  UPDATE_STATUS: [from('NOT_STARTED', 'IN_PROGRESS')],
}

/**
 * Gives one pair for each data object, so `UPDATE_GROUP_ID` with its three objects yields three.
 * The pairs keep the order of declaration, on which the `Lite` example depends. `as const` makes
 * each pair a tuple, so that type and data keep their own types when taken apart.
 */
const kinds = Object.entries(examples).flatMap(([type, list]) =>
  list.map((data) => [type, data] as const),
)

const react = (emoji: string, ...authors: string[]): ReactionRecord[] =>
  authors.map((addedBy) => ({ addedBy, emoji, addedAt: minutes(3) }))

/**
 * Shared by all calls of `entry`, including those made later by `createHistory`.
 */
let count = 0

/**
 * Makes an entry and adds it to the store. Each call gives an older one: the first gets the id
 * `entry-9999` and is 47 minutes old, the second `entry-9998` and 94 minutes. Ids have four digits
 * up to a count of 9,000, so until then they sort the same as text. `more` is spread last and can
 * replace the task, the user or any other field set here.
 */
function entry(type: string, data: object = {}, more: object = {}): TaskFeedItemModel {
  count += 1
  return store.getCollection('TASK_FEED_ITEM').add({
    // The newest has the greatest id.
    _id: `entry-${String(10_000 - count)}`,
    type,
    taskId: 'oak',
    projectId: 'board',
    createdAt: minutes(count * 47),
    user: { _id: 'ann', ...people.ann },
    data: { i18nCompatible: true, ...data },
    ...more,
  } as object)
}

/**
 * This user is not added to the store, so the entry's own record is the only source of the name.
 */
const unknown = { _id: 'gone', fullname: 'Zoë Quist', avatarUrl: null, avatarPalette: 'PALETTE_3' }

export const completed = entry('UPDATE_STATUS', from('IN_PROGRESS', 'COMPLETED'))
/**
 * A first image, one image replaced by another, and an image removed. `WithoutTask` takes the last
 * by its position, so the order matters.
 */
export const covers = [
  entry('UPDATE_COVER_IMAGE', from(null, { largeUrl: picture('#3293e3') })),
  entry('UPDATE_COVER_IMAGE', from({ largeUrl: 'a' }, { largeUrl: 'http://localhost:1/none' })),
  entry('UPDATE_COVER_IMAGE', from({ largeUrl: 'a' }, null)),
]
/**
 * Cases at the edge: reactions of several people, an author whom the store lacks, a 90-letter word
 * without a break changed to 440 characters of text, and a type outside the known ones that brings
 * its own text.
 */
export const odd = {
  reactions: entry(
    'UPDATE_NOTES',
    {},
    { reactions: [...react('👍', 'me', 'bob'), ...react('🎉', 'bob')] },
  ),
  unknown: entry('CREATE', {}, { user: unknown }),
  long: entry('UPDATE_NAME', from('a'.repeat(90), 'Some words that go on '.repeat(20)), {
    user: { _id: 'long', ...people.long },
  }),
  stored: entry('A_LATER_KIND', {}, { text: 'Did something <value>new</value>.' }),
}
/**
 * Made after the entries above, so all of these are older than those.
 */
export const entries = kinds.map(([type, data]) => entry(type, data))

/** A long history, each entry with other words. */
export const createHistory = (length: number): TaskFeedItemModel[] =>
  Array.from({ length }, (_, at) => {
    // The remainder starts the kinds again once they are used up, whatever the length. `kinds` is
    // never empty, so the fallback only satisfies the type checker; with it, `data` would be
    // undefined and `entry` would use its default.
    const [type, data] = kinds[at % kinds.length] ?? ['CREATE']
    // Positions 0, 7, 14 and so on get a reaction, which makes 286 of 2,000.
    const reactions = at % 7 === 0 ? react('👍', 'bob') : []
    // The task id overrides the default "oak", which keeps the history apart from the entries of
    // the other examples.
    return entry(type, data, { taskId: 'legs', reactions })
  })
