import { pick, show } from '../../models/testing/marchDates'
import { TaskClient } from '../../models/testing/TaskClient'
import {
  addAssignees,
  changeAlwaysAssign,
  changeBoard,
  changeDate,
  findErrors,
  getValues,
  type InitialValues,
  startForm,
  type TaskFormState,
  type TaskModalView,
} from './taskModalForm'

const NOW = '2024-03-12T10:00:00.000Z'

beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }))
afterEach(() => jest.useRealTimers())

const members = (...userIds: string[]) => userIds.map((userId) => ({ _id: userId, userId }))

const createClient = (settings: object = {}) =>
  new TaskClient({
    USER: { me: { settings, contacts: [{ userId: 'friend', status: 'CURRENT' }] } },
    PROJECT: {
      inbox: { type: 'INBOX', ownerUserId: 'me' },
      board: { name: 'a', type: 'NORMAL', ownerUserId: 'me', members: members('me', 'anna') },
      other: { name: 'b', type: 'NORMAL', ownerUserId: 'bo', members: members('bo', 'me') },
      old: { type: 'NORMAL', archived: true },
      template: { type: 'TEMPLATE', ownerUserId: 'me', members: members('me') },
      'old template': { type: 'TEMPLATE', ownerUserId: 'me', archived: true },
    },
    GROUP: {
      todo: { projectId: 'board' },
      'old todo': { projectId: 'old' },
      gone: { projectId: 'board', archived: true },
      'below gone': { projectId: 'board', parentId: 'gone' },
    },
  })

test.each<[string, InitialValues, Partial<TaskFormState>]>([
  [
    'the board and category that it is given',
    { viewType: 'DUPLICATE_TASK', initialProjectId: 'board', initialGroupId: 'todo' },
    { projectId: 'board', groupId: 'todo', assigned: [] },
  ],
  [
    'no category that is archived with the one above it',
    { viewType: 'DUPLICATE_TASK', initialProjectId: 'board', initialGroupId: 'below gone' },
    { projectId: 'board', groupId: null },
  ],
  [
    'the first board in place of an archived one, whose categories it lacks',
    { viewType: 'DUPLICATE_TASK', initialProjectId: 'old', initialGroupId: 'old todo' },
    { projectId: 'board', groupId: null },
  ],
  [
    'another template in place of an archived one',
    { viewType: 'ADD_TASK_TO_PROJECT', initialProjectId: 'old template' },
    { projectId: 'template', isTemplate: true },
  ],
  [
    'the inbox for what the user plans for themselves',
    { viewType: 'ADD_TASK_TO_ZONE' },
    { projectId: 'inbox', assigned: ['me'], alwaysAssignUserToTask: false },
  ],
])('the form starts with %s', (_name, initial, expected) => {
  expect(startForm(initial, createClient().entityManager)).toMatchObject(expected)
})

test('people stay while their board does; who is chosen stands first', () => {
  const { entityManager } = createClient({ alwaysAssignUserToTask: true })
  const initial = { viewType: 'ADD_TASK_TO_PROJECT', initialProjectId: 'board' } as const
  let form = addAssignees(startForm(initial, entityManager), ['anna', 'me'])
  expect(form.assigned).toEqual(['anna', 'me'])
  form = changeBoard({ ...form, groupId: 'todo' }, 'other', entityManager)
  expect(form).toMatchObject({ projectId: 'other', groupId: null, assigned: ['me'] })
  form = changeAlwaysAssign(addAssignees(form, ['bo']), false, 'me')
  expect(form).toMatchObject({ assigned: ['bo'], alwaysAssignUserToTask: false })
  expect(changeAlwaysAssign(form, true, 'me').assigned).toEqual(['me', 'bo'])
  expect(changeBoard(form, 'unknown', entityManager).assigned).toEqual([])
})

// Days of March, as the user sees them.
test.each([
  ['a date alone', null, null, 'DATE', '12', ['12', undefined]],
  ['a removed date leaves the other one', '10', '12', 'DATE', null, [undefined, '12']],
  ['a later start takes the due date along', '10', '12', 'DATE', '14', ['14', '14']],
  [
    'a new start takes the time of the due date',
    null,
    '12 17:30',
    'DATE',
    '10',
    ['10 17:30', '12 17:30'],
  ],
  [
    'a start with a time gives it to the due date',
    '10',
    '12',
    'TIME',
    '10 09:15',
    ['10 09:15', '12 09:15'],
  ],
  ['a start that loses its time', '10 09:15', '12 09:15', 'TIME', '10', ['10', '12']],
  [
    'a new start with a time leaves the due date a whole day',
    null,
    '12',
    'DATE',
    '10 08:00',
    ['10 08:00', '12'],
  ],
] as const)('%s', (_name, startAt, dueAt, view, picked, expected) => {
  const read = (text: string | null) => text && { hasTime: false, ...pick(text) }
  const dates = { startAt: read(startAt) || null, dueAt: read(dueAt) || null }
  const form = {
    ...startForm({ viewType: 'ADD_TASK_TO_ZONE' }, createClient().entityManager),
    ...dates,
  }
  const changed = changeDate(form, 'startAt', view, read(picked) || null)
  const values = getValues(changed, 'ADD_TASK_TO_CALENDAR_START', 'me')
  expect([show(values.startAt), show(values.dueAt)]).toEqual(expected)
})

test('a due date before the start takes it along', () => {
  const [startAt, dueAt] = [pick('10'), pick('8')].map((each) => ({ ...each, hasTime: false }))
  const changed = changeDate({ startAt, dueAt: null }, 'dueAt', 'DATE', dueAt)
  expect(changed.startAt?.date).toEqual(dueAt.date)
})

describe('what is handed over', () => {
  const start = (viewType: TaskModalView, changes: Partial<TaskFormState>) => {
    const client = createClient()
    const initial = { viewType, initialProjectId: 'board' }
    return { client, form: { ...startForm(initial, client.entityManager), ...changes } }
  }

  test.each<[TaskModalView, Partial<TaskFormState>, string[]]>([
    ['ADD_TASK_TO_PROJECT', { taskName: '  ' }, ['taskName']],
    ['ADD_TASK_TO_ZONE', { taskName: 'Rest', projectId: null }, ['projectId']],
    ['MOVE_TASK', { taskName: '' }, []],
    ['MOVE_TASK', { projectId: 'old' }, ['projectId']],
    ['MOVE_TASK', { groupId: 'gone' }, ['groupId']],
  ])('%s with %j lacks %j', (viewType, changes, expected) => {
    const { client, form } = start(viewType, changes)
    expect(Object.keys(findErrors(form, viewType, client.entityManager))).toEqual(expected)
  })

  test('a new task is whole, and a place is only a place', () => {
    const { form } = start('ADD_TASK_TO_PROJECT', { taskName: ' Oil the oak ', assigned: ['anna'] })
    expect(getValues(form, 'MOVE_TASK', 'me')).toEqual({ projectId: 'board', groupId: null })
    expect(getValues(form, 'ADD_TASK_TO_PROJECT', 'me')).toEqual({
      projectId: 'board',
      groupId: null,
      taskName: 'Oil the oak',
      assignments: [{ byUserId: 'me', userId: 'anna', addedAt: NOW }],
      alwaysAssignUserToTask: false,
      startAt: null,
      dueAt: null,
      repeats: null,
    })
  })
})
