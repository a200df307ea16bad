/*
 * Builds the sample tasks, with their users, project and groups, that the row examples show. Small
 * helpers make the dates, checklists and assignments, and defaults are merged in when the store is
 * created. Dates are relative to the moment the module loads, so overdue and coming tasks keep
 * their look on whatever day the gallery runs. Edits are applied to the models in memory.
 */
import { applyPatches } from '../../../src/entities/patchEngine'
import { createStore } from '../page/createStore'

const DAY = 24 * 60 * 60 * 1000

/**
 * An exact time relative to now: moment(-1) is one hour ago, so that task is just overdue.
 */
const moment = (hours: number) => ({
  date: new Date(Date.now() + hours * 3_600_000).toISOString(),
  hasTime: true,
})

/** A whole day, so many days from today. */
function day(days: number) {
  // The calendar date is read in local time but stored as midnight UTC. At 23:00 on 10 March, five
  // hours behind UTC, the UTC date is already the 11th, yet day(0) still gives the 10th.
  const now = new Date()
  const today = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate())
  // Adding fixed days of 24 hours is exact here, because UTC has no daylight saving shifts.
  return { date: new Date(today + days * DAY).toISOString(), hasTime: false }
}

/**
 * The ids are "0", "1" and so on, unique within one list but not between lists.
 */
const list = (length: number) => Array.from({ length }, (_, index) => ({ _id: String(index) }))

/**
 * The finished entries come first: checklist(5, 2) gives two completed and three not started.
 */
const checklist = (length: number, done: number) =>
  list(length).map((item, index) => ({
    ...item,
    status: index < done ? 'COMPLETED' : 'NOT_STARTED',
  }))

/**
 * Every assignment is credited to "ann", her own included, so rows that show who assigned a task
 * have a user to find.
 */
const assign = (...userIds: string[]) => userIds.map((userId) => ({ userId, byUserId: 'ann' }))

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 240"><rect width="400" height="240" fill="#9fd3ee"/><circle cx="320" cy="60" r="30" fill="#ffe08a"/><path d="M0 240 90 90l70 90 60-70 180 130Z" fill="#5c9a72"/></svg>`
/**
 * The picture has to be encoded, because a bare "#" from its colours would begin the fragment and
 * cut the data URL short.
 */
const coverImage = { largeUrl: `data:image/svg+xml,${encodeURIComponent(PICTURE)}` }

/**
 * Left without a type annotation, so the keys stay known as literals for ExampleId.
 */
const TASKS = {
  plain: { name: 'Order new fabric' },
  dates: { name: 'Write the invitations', startAt: day(-1), dueAt: day(0) },
  all: {
    name: 'Choose the colours for the autumn collection and send them to the printers in Leeds',
    notes: 'The red of last year was too dark.\nAsk Ann for the samples.\nThey are in the cellar.',
    startAt: day(-1),
    dueAt: moment(-1),
    attachments: list(2),
    subtasks: checklist(5, 2),
    tags: ['autumn', 'print', 'colour'],
    importance: 'VHIGH',
    urgency: 'HIGH',
    status: 'ON_HOLD',
    percentComplete: 40,
    assigned: assign('me', 'ann', 'yamada', 'bo', 'anna'),
  },
  high: { name: 'Call the landlord', urgency: 'HIGH', importance: 'HIGH', dueAt: day(1) },
  urgent: { name: 'Mend the boiler', urgency: 'VHIGH', importance: 'VHIGH', dueAt: day(-3) },
  held: { name: 'Paint the door', status: 'ON_HOLD', startAt: day(400) },
  half: { name: 'Sort the buttons', percentComplete: 50, groupId: 'green' },
  done: {
    name: 'Clean the windows',
    status: 'COMPLETED',
    percentComplete: 100,
    urgency: 'HIGH',
    dueAt: day(-2),
    tags: ['shop'],
    groupId: 'green',
  },
  archived: { name: 'Return the old mannequins', status: 'ARCHIVED', groupId: 'red' },
  cover: { name: 'Draw the window', coverImage, assigned: assign('ann'), dueAt: day(0) },
  now: { name: 'Water the plants', zones: { me: { zone: 'NOW' } }, assigned: assign('me') },
  next: { name: 'Iron the shirts', zones: { me: { zone: 'NEXT' } }, assigned: assign('me', 'bo') },
  later: {
    name: 'Plan the summer party',
    zones: { me: { zone: 'LATER' } },
    coverImage,
    assigned: assign('me', 'bo', 'ann'),
  },
  japanese: {
    name: '秋のコレクションの色を選んで、リーズの印刷会社に見本と一緒に金曜日までに必ず送ってください。返事はまだ来ていません。',
    groupId: 'long',
    dueAt: day(1),
    assigned: assign('yamada'),
  },
  german: {
    name: 'Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft benachrichtigen',
    groupId: 'long',
    tags: ['Rindfleischetikettierungsüberwachungsaufgabenübertragungsgesetz', 'Amt'],
    attachments: list(12),
    subtasks: checklist(14, 3),
    assigned: assign('me', 'ann'),
  },
}

/**
 * Makes a misspelt task id in an example a compile error instead of an absent row.
 */
export type ExampleId = keyof typeof TASKS

/**
 * Tasks get project "board" and group "blue" unless they name their own, since their fields are
 * spread last: "half" ends up in "green", "plain" in "blue".
 */
export const store = createStore({
  USER: {
    me: { fullname: 'Mia Berg' },
    ann: { fullname: 'Ann Lee' },
    yamada: { fullname: '山田太郎' },
    bo: { fullname: 'Bo Chen' },
    anna: { fullname: 'Anna Okafor' },
  },
  PROJECT: {
    board: {
      name: 'New Shop on Harbour Street',
      permissions: { 'project/task': { value: 'YES' } },
    },
  },
  GROUP: {
    blue: { name: 'Sketches', style: 'STYLE_10' },
    green: { name: 'Shop', style: 'STYLE_5' },
    red: { name: 'Cellar', style: 'STYLE_3' },
    long: {
      name: 'Everything that has to be done before the shop can open its doors to the very first customers',
      style: 'STYLE_2',
    },
  },
  TASK: Object.fromEntries(
    Object.entries(TASKS).map(([id, task]) => [
      id,
      { projectId: 'board', groupId: 'blue', ...task },
    ]),
  ),
})

// Gives the store a stand-alone service that reports a signed-in user, with no login behind it.
Object.assign(store, { service: { isAuthenticated: () => true } })
store.updateEntity = ({ entity, patches }) => {
  // Changes the given model directly, so an edit made on a row takes effect without a server.
  applyPatches(entity, patches)
  return undefined
}
