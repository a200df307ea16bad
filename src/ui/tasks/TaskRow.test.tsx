import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import { glyphMap } from '../icons/BKIcons'
import { KitProvider } from '../kit/KitProvider'
import { TaskRow, type TaskRowProps } from './TaskRow'

const OVERDUE = 'rgba(244, 37, 37, 1)'
const permissions = { task: { value: 'YES' } }

// Wednesday
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 15, 10) }))
afterEach(() => jest.useRealTimers())

const day = (date: number) => ({
  date: new Date(Date.UTC(2024, 4, date)).toISOString(),
  hasTime: false,
})
const time = (date: number, hour: number, minute: number) => ({
  date: new Date(2024, 4, date, hour, minute).toISOString(),
  hasTime: true,
})

let isSignedIn: boolean

function show(task: object, options: Partial<TaskRowProps> = {}, settings = {}) {
  const client = new TaskClient({
    USER: { me: { settings } },
    PROJECT: { board: { name: 'b'.repeat(81) }, inbox: { name: 'Inbox', type: 'INBOX' } },
    GROUP: { parent: { style: 'STYLE_3' }, group: { name: 'Shop', parentId: 'parent' } },
    TASK: { task: { name: 'Sew', permissions, ...task } },
  })
  isSignedIn = true
  client.entityManager.service.isAuthenticated = () => isSignedIn
  appInstance.controller = { entityManager: client.entityManager } as never
  const onPress = jest.fn()
  const draw = (more: Partial<TaskRowProps> = {}) => (
    <KitProvider>
      <TaskRow task={client.task} showPercentageComplete onPress={onPress} {...options} {...more} />
    </KitProvider>
  )
  const view = render(draw())
  return { client, onPress, view, draw }
}

const tick = () => fireEvent.press(screen.getByRole('checkbox', { name: 'Sew' }))
const isTicked = () => screen.queryByRole('checkbox', { name: 'Sew', checked: true }) !== null
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
const find = (text: string | RegExp) => screen.queryByText(text, { includeHiddenElements: true })

/** The text of a view, in which icons stand by their names. */
function read(view: ReactTestInstance | string): string {
  if (typeof view !== 'string') return view.children.map(read).join('')
  const icon = Object.entries(glyphMap).find(([, code]) => String.fromCodePoint(code) === view)
  return icon ? `[${icon[0]}]` : view.replaceAll('\u202f', '')
}

test('the line under the name tells the dates and what there is in the task', () => {
  const subtasks = ['COMPLETED', 'COMPLETED', 'NOT_STARTED', 'NOT_STARTED', 'NOT_STARTED']
  show({
    startAt: day(14),
    dueAt: time(15, 9, 30),
    attachments: [{ _id: 'a' }, { _id: 'b' }],
    subtasks: subtasks.map((status, index) => ({ _id: String(index), status })),
    tags: ['a', 'b', 'c'],
  })
  const due = screen.getByText('Today 09:30')
  expect(StyleSheet.flatten(due.props.style).color).toBe(OVERDUE)
  const line = screen.getByText(/, /)
  expect(read(line)).toBe('14th May - Today 09:30, [attachments]2  [checklist]2/5  [tags]a +2')
})

test('a day behind another one has its capital in English only', async () => {
  await i18n.changeLanguage('fr')
  show({ startAt: day(14), dueAt: day(16) })
  expect(read(screen.getByText(/ - /))).toBe('14 mai - demain')
  await act(() => i18n.changeLanguage('en'))
  expect(read(screen.getByText(/ - /))).toBe('14th May - Tomorrow')
})

test('screen readers hear the name once, then its marks, dates and counts', () => {
  show({ status: 'ON_HOLD', urgency: 'HIGH', startAt: day(14), dueAt: day(15), tags: ['a', 'b'] })
  expect(screen.getByRole('button', { name: 'Sew' })).toBeTruthy()
  expect(screen.queryByText(/Sew/)).toBeNull()
  expect(screen.getByRole('img', { name: 'On Hold, Urgent' })).toBeTruthy()
  expect(screen.getByLabelText('Start 14th May, Due Today, Tags a +1')).toBeTruthy()
})

test('a day that ends while the list is open turns from today to overdue', () => {
  show({ dueAt: day(15) })
  expect(find('Due Today')).toBeTruthy()
  wait(14 * 60 * 60 * 1000)
  expect(StyleSheet.flatten(find('Due 15th May')?.props.style).color).toBe(OVERDUE)
})

test.each<[string, number, object, string]>([
  ['NOT_STARTED', 1, {}, 'COMPLETED'],
  ['NOT_STARTED', 2, {}, 'NOT_STARTED'],
  ['NOT_STARTED', 3, { autoArchiveTasks: true }, 'ARCHIVED'],
  ['ARCHIVED', 1, { autoArchiveTasks: true }, 'NOT_STARTED'],
])('%s, pressed %i times with %j, is %s a second later', (status, presses, settings, expected) => {
  const { client, onPress } = show({ status }, {}, settings)
  for (let i = 0; i < presses; i += 1) {
    wait(900)
    tick()
  }
  expect(isTicked()).toBe(expected !== 'NOT_STARTED')
  wait(999)
  expect(client.task.get('status')).toBe(status)
  wait(1)
  expect(client.task.get('status')).toBe(expected)
  expect(onPress).not.toHaveBeenCalled()
})

test.each([
  ['a row that has gone', true, 'COMPLETED'],
  ['a user who has signed out', false, 'NOT_STARTED'],
])('a tick of %s', (_, staysSignedIn, expected) => {
  const { client, view } = show({})
  tick()
  view.unmount()
  isSignedIn = staysSignedIn
  wait(1000)
  expect(client.task.get('status')).toBe(expected)
  expect(jest.getTimerCount()).toBe(0)
})

test('a tick counts at once when a sign-out begins', () => {
  const { client } = show({})
  tick()
  Object.assign(appInstance.controller ?? {}, { runningLogout: [], syncSetup: true })
  act(() => EventBus.trigger('loggingOut'))
  expect(client.task.get('status')).toBe('COMPLETED')
})

test('a tick counts for a task that is fetched anew meanwhile', () => {
  const { client } = show({})
  tick()
  const tasks = client.entityManager.getCollection('TASK')
  const { attributes } = client.task
  act(() => {
    tasks.remove(client.task)
    tasks.add(tasks.build({ ...attributes }))
  })
  wait(1000)
  expect(tasks.get('task')?.get('status')).toBe('COMPLETED')
})

test('a tick is taken back, and the user told, when the right goes before it counts', () => {
  alerts.length = 0
  const { client } = show({})
  tick()
  act(() => client.task.set('permissions', {}))
  wait(1000)
  expect([isTicked(), client.takeSent(), alerts.length]).toEqual([false, [], 1])
})

test('a tick changes nothing in a task that others archive or take away meanwhile', () => {
  const { client, view } = show({})
  tick()
  act(() => client.task.set('status', 'ARCHIVED'))
  wait(1000)
  expect(client.task.get('status')).toBe('ARCHIVED')
  view.unmount()

  const { client: other } = show({})
  tick()
  act(() => void other.entityManager.getCollection('TASK').remove('task'))
  wait(1000)
  expect([...client.takeSent(), ...other.takeSent()]).toEqual([])
})

test('without the right the task stays as it is, and the user hears why', () => {
  const { client } = show({ permissions: {} })
  tick()
  expect(alerts.pop()?.title).toBe('Sorry')
  expect(isTicked()).toBe(false)
  wait(1000)
  expect(client.takeSent()).toEqual([])
})

test('the row follows its task, its board and its category', () => {
  const place = { projectId: 'board', groupId: 'group' }
  const { client } = show({ ...place, startAt: day(20) }, { showBreadcrumb: true })
  expect(find(`${'b'.repeat(79)}… / Shop`)).toBeTruthy()
  act(() => {
    client.get('PROJECT', 'board').set('name', 'Home')
    client.get('GROUP', 'group').set('name', 'Cellar')
    client.task.set('name', 'Knit')
  })
  expect(find('Home / Cellar')).toBeTruthy()
  expect(screen.getByRole('button', { name: 'Knit' })).toBeTruthy()
  act(() => {
    client.task.set('startAt', day(21), { silent: true })
    EventBus.trigger('dependantTasksUpdated', ['task'])
  })
  expect(find('Start 21st May')).toBeTruthy()
  act(() => client.task.set({ projectId: 'inbox', groupId: null }))
  expect(find(/Inbox|Cellar/)).toBeNull()
})

test('a dragged task leaves its place in the list, and its copy can’t be selected', async () => {
  const { view, draw } = show({}, { activeItemId: 'task', enableMultiSelect: true })
  expect(screen.queryByRole('button', { name: 'Sew' })).toBeNull()
  view.rerender(draw({ showDraggable: true }))
  expect(screen.getByRole('button', { name: 'Sew' })).toBeTruthy()
  expect(screen.queryByRole('checkbox', { name: 'Select Sew' })).toBeNull()
  view.rerender(draw({ activeItemId: null }))
  expect(screen.getByRole('checkbox', { name: 'Select Sew' })).toBeTruthy()
  // The font of its icon.
  await act(async () => {})
})
