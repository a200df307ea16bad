/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { Permissions } from '../../entities/Permissions'
import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../testing/TaskClient'
import { TaskModel } from './TaskModel'
import type { TaskAttributes } from './taskAttributes'

declare const setTimeZone: (zone: string) => void

const { t } = i18n

const ADDED_AT = '2024-05-01T08:00:00.000Z'

/** "giver>taker", one after the other. */
const assign = (...pairs: string[]): Pick<TaskAttributes, 'assigned'> => ({
  assigned: pairs.map((pair) => {
    const [byUserId = '', userId = ''] = pair.split('>')
    return { userId, byUserId, addedAt: ADDED_AT }
  }),
})

test('two new tasks share no list, and rights and marks of this device are never sent', () => {
  const first = new TaskModel()
  const second = new TaskModel({ permissions: {}, dirty: true })
  expect(first.get('tags')).not.toBe(second.get('tags'))
  expect(first.get('zones')).not.toBe(second.get('zones'))
  expect(Object.keys(second.toJSON())).toEqual(Object.keys(first.toJSON()))
})

test.each<[html: string | null, plain: string, result: string]>([
  ['<p>rich</p>', 'plain', '<p>rich</p>'],
  ['', 'plain', ''],
  [null, 'one\nx<y & z', 'one<br>x&lt;y &amp; z'],
  [null, '', ''],
])('notes %j, else %j, are shown as %j', (tinymceNotes, notes, result) => {
  expect(new TaskModel({ tinymceNotes, notes }).getHtmlNotes()).toBe(result)
})

test.each<[words: string[], any: boolean, all: boolean, anyInName: boolean]>([
  [['V1.0 (BETA'], true, true, true],
  [['v1x0'], false, false, false],
  [['release', 'notes'], true, true, true],
  [['ΟΔΟΣ'], true, true, true],
  [['release', 'nothing'], true, false, true],
  [['notes & m'], true, true, false],
  [[], false, true, false],
])('keywords %j', (words, any, all, anyInName) => {
  const task = new TaskModel({ name: 'Release v1.0 (beta οδοσήμανση', notes: 'The notes & more' })
  expect(task.hasAnyKeyword(words)).toBe(any)
  expect(task.hasAllKeywords(words)).toBe(all)
  expect(task.hasAnyKeyword(words, false)).toBe(anyInName)
  expect(new TaskModel().hasAllKeywords(words)).toBe(false)
})

test('all tags means each of them once', () => {
  const task = new TaskModel({ tags: ['a', 'b'] })
  expect(
    [['a'], ['a', 'b'], ['a', 'c'], ['a', 'a'], []].map((tags) => task.hasAllTags(tags)),
  ).toEqual([true, true, false, false, true])
  expect(new TaskModel().hasAllTags([])).toBe(false)
})

test('people are told apart by who gave them the task', () => {
  const task = new TaskModel({
    ...assign('me>me', 'other>you'),
    createdBy: 'author',
    completedBy: 'you',
    followers: [
      { userId: 'me' },
      { userId: 'you' },
      { userId: 'author' },
      { userId: 'quiet', reason: 'SUBSCRIBED' },
    ],
  })
  const reasons = ['me', 'you', 'author', 'quiet', 'nobody'].map((id) =>
    task.getUserFollowerReason(id),
  )
  expect(reasons).toEqual(['SUBSCRIBED', 'ASSIGNED', 'AUTHOR', 'SUBSCRIBED', false])
  expect(task.getCompleterIds()).toEqual(['you', 'me'])
  expect(task.isUserAssigned('you', ['other'])).toBe(true)
  expect(task.isUserAssigned('you', ['me'])).toBe(false)
  expect([task, new TaskModel()].map((each) => each.isUserAssigned('nobody'))).toEqual([
    false,
    true,
  ])
  expect([task, new TaskModel()].map((each) => each.isUserAssigned('anybody'))).toEqual([
    true,
    false,
  ])
  expect(task.hasOtherAssignee('me')).toBe(true)
  expect(new TaskModel(assign('you>me')).hasOtherAssignee('me')).toBe(false)
})

test('a listener can ask who had the task before the change', () => {
  const task = new TaskModel({ status: 'COMPLETED', ...assign('me>you') })
  const seen: unknown[] = []
  task.on('change:assigned', () => {
    seen.push(
      task.getLastAssigned(['you'], ['me']),
      task.getLastAssigned(['you'], ['me'], true)?.userId,
    )
  })
  task.on('change:status', () => seen.push(task.wasCompleted()))
  task.set({ assigned: [] })
  task.set({ status: 'ON_HOLD' })
  expect(seen).toEqual([undefined, 'you', true])
})

describe.each(['America/New_York', 'UTC', 'Asia/Tokyo'])('in %s', (zone) => {
  const here = (day: number, hour = 0, minute = 0) => new Date(2024, 2, day, hour, minute)

  beforeAll(() => setTimeZone(zone))
  beforeEach(() => jest.useFakeTimers({ now: here(11, 10, 20) }))
  afterEach(() => jest.useRealTimers())

  test('dates read as users see them', () => {
    const wholeDay = { date: '2024-03-10T00:00:00Z', hasTime: false }
    const task = new TaskModel({ startAt: wholeDay })
    expect(task.getStartAt()?.format('D MMMM')).toBe('10 March')
    expect(task.getDueAt()).toBeNull()
    const today = task.getStartAtIfToday()
    expect([today.date.toDate(), today.hasTime]).toEqual([here(11), false])
    task.set({ startAt: { date: here(2, 17, 45).toISOString(), hasTime: true } })
    const later = task.getStartAtIfToday()
    expect([later.date.toDate(), later.hasTime]).toEqual([here(11, 17, 45), true])
  })

  // Clocks go forward in New York on 10 March.
  test('completed tasks count calendar days, and are hidden while their day is to come', () => {
    const days = [here(9, 23, 59), here(11), here(11, 23, 59), here(12)].map((date) => {
      const task = new TaskModel({ status: 'COMPLETED', completedAt: date.toISOString() })
      return [task.daysSinceCompleted(), task.isCompletedAndHidden()]
    })
    expect(days).toEqual([
      [2, false],
      [0, false],
      [0, false],
      [-1, true],
    ])
    expect(new TaskModel({ status: 'COMPLETED' }).daysSinceCompleted()).toBe(0)
  })
})

test('values that this version does not know have no status label, and else the usual one', () => {
  const log = jest.spyOn(console, 'log').mockReturnValue()
  jest.spyOn(console, 'error').mockReturnValue()
  const unknown = 'NEW' as never
  expect(() => TaskModel.GetStatusLabel(unknown, t)).toThrow(
    'No status label defined for status=NEW',
  )
  expect(() => TaskModel.GetStatusColors(unknown)).toThrow(
    'No status colors defined for status=NEW',
  )
  expect(TaskModel.GetUrgencyLabel(unknown, t)).toBe('Normal')
  expect(log).toHaveBeenLastCalledWith('No urgency label defined for urgency=NEW')
  expect(TaskModel.GetSizeLabel(unknown, t)).toBe('Normal')
  expect(TaskModel.GetImportanceColor(unknown)).toBe(TaskModel.ImportanceColors.NORMAL)
  expect(TaskModel.GetZoneStrokeColor(unknown)).toBe(TaskModel.ZoneStrokeColors.NOW)
  expect(TaskModel.GetFriendlyZoneName(unknown, t)).toBe('')
  expect(TaskModel.GetFriendlyZoneName('LATER', t)).toBe('Soon')
})

test('a task may wait for another one once, and never in a circle', () => {
  const link = (predecessorTaskId: string, successorTaskId: string) => ({
    projectId: 'board',
    predecessorTaskId,
    successorTaskId,
  })
  const { task, entityManager } = new TaskClient({
    TASK: { task: { projectId: 'board' } },
    DEPENDENCY: { a: link('task', 'next'), b: link('first', 'task') },
  })
  const answers = ['free', 'next', 'first', 'task', null].map((id) =>
    task.canAddTaskAsSuccessor(id, entityManager),
  )
  expect(answers).toEqual([true, false, false, false, false])
})

test('a task without a board can be edited at once, before the server has seen it', () => {
  const { entityManager } = new TaskClient()
  const assigned = [{ userId: 'me', byUserId: 'me', addedAt: '' }]
  const attributes = { createdBy: 'me', assigned, subtasks: null }
  const task = entityManager.addEntity({ entityType: 'TASK', attributes })
  const may = (name: string) => Permissions.hasTaskPermission(`task/${name}`, task, null, 'me')
  expect(['update/status', 'update/zones', 'update/assigned/remove'].map(may)).toEqual([
    true,
    true,
    false,
  ])
  expect(task.toJSON()).not.toHaveProperty('permissions')
  expect(task.get('subtasks')).toEqual([])
  task.set({ subtasks: null as never, dueAt: null })
  expect(task.get('subtasks')).toEqual([])
})
