import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import { appInstance } from '../../../app/appInstance'
import { keepDraft } from '../../../basics/disk/drafts'
import { Store } from '../../../basics/disk/store'
import { EventBus } from '../../../basics/eventBus'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { NewTaskForPersonDialog } from './NewTaskForPersonDialog'
import { PeopleTasksPage } from './PeopleTasksPage'
import type { PeopleTaskView } from './peopleTaskSections'
import { usePeopleTasks } from './usePeopleTasks'

const NOW = '2024-05-15T10:00:00.000Z'
const navigation = { navigate: jest.fn(), goBack() {}, reset() {} }

let client: TaskClient
let fetchTasks: jest.SpyInstance

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) })
  const contacts = [{ userId: 'ann', status: 'CURRENT' }]
  client = new TaskClient({ USER: { me: { contacts }, ann: { fullname: 'Ann' } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  appInstance.service = { isAuthenticated: () => true } as never
  fetchTasks = jest.spyOn(client.entityManager.getAPI(), 'getPeopleTasks')
  fetchTasks.mockReturnValue({ abort() {} })
  Store.set('overviewTasksLoaded', null)
  // Begun before the app was closed.
  keepDraft('me', 'task:chat', 'Wax')
  render(
    <KitProvider>
      <Tasks />
    </KitProvider>,
  )
})
afterEach(() => jest.useRealTimers())

function Tasks({ view = 'SENT' }: { view?: PeopleTaskView }) {
  const partner = client.get('USER', 'ann')
  const tasks = usePeopleTasks(partner)
  const [isAdding, setIsAdding] = useState(false)
  return (
    <>
      <Text onPress={() => setIsAdding(true)}>Sent ({tasks.counts.SENT})</Text>
      <Text onPress={tasks.toggleShowCompletedTasks}>Archive</Text>
      <PeopleTasksPage view={view} tasks={tasks} partner={partner} navigation={navigation} />
      <NewTaskForPersonDialog
        isVisible={isAdding}
        assignedUserId="ann"
        keepAs="task:chat"
        onClose={() => setIsAdding(false)}
      />
    </>
  )
}

const wait = () => act(() => jest.advanceTimersByTime(1000))
const open = () => fireEvent.press(screen.getByText(/^Sent/))
const type = (name: string) => fireEvent.changeText(screen.getByDisplayValue(/^/), name)

test('a new task needs a name, belongs to the other one, and joins the list', () => {
  open()
  expect(screen.getByDisplayValue('Wax')).toBeTruthy()
  type('  ')
  fireEvent.press(screen.getByText('ADD'))
  type(' ')
  expect(screen.getByText('Please enter a task name')).toBeTruthy()
  type(' Wax the boards ')
  expect(screen.queryByText('Please enter a task name')).toBeNull()
  fireEvent.press(screen.getByText('ADD'))
  wait()
  expect(client.takeSent()).toEqual([
    [
      'TASK',
      expect.objectContaining({
        name: 'Wax the boards',
        createdBy: 'me',
        assigned: [{ byUserId: 'me', userId: 'ann', addedAt: NOW }],
        followers: [{ userId: 'ann' }],
        projectId: null,
        projectListPosition: null,
      }),
    ],
  ])
  expect(screen.getByText('Sent (1)')).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: 'Wax the boards' }))
  expect(navigation.navigate).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: 'Task', key: expect.stringMatching(/^Task-/) }),
  )
  open()
  expect(screen.getByDisplayValue('')).toBeTruthy()
})

test('whoever opens a chat before the list of all chats has its tasks too', () => {
  wait()
  const assigned = [{ userId: 'ann', byUserId: 'me', addedAt: NOW }]
  const [, answer] = fetchTasks.mock.calls[0]
  act(() => answer({ status: 200, body: { tasks: [{ _id: 'chair', version: 1, assigned }] } }))
  wait()
  expect(screen.getByText('Sent (1)')).toBeTruthy()
})

test('tasks that never came are not said to be none, and can be asked for again', () => {
  render(
    <KitProvider>
      <Tasks view="RECEIVED" />
    </KitProvider>,
  )
  const answer = (status: number) => act(() => fetchTasks.mock.lastCall[1]({ status, body: {} }))
  const none = "You haven't received any tasks from Ann yet"
  expect(screen.queryByText(none)).toBeNull()
  answer(0)
  expect(screen.queryByText(none)).toBeNull()
  fireEvent.press(screen.getByText('Try again'))
  wait()
  answer(200)
  expect(screen.getByText(none)).toBeTruthy()
})

test('a load of all data, which lacks these tasks, is followed by another one of them', () => {
  const ask = jest.spyOn(client.entityManager.getAPI(), 'getPeopleArchivedTasks')
  ask.mockReturnValue({ abort() {} })
  const reload = () => {
    fetchTasks.mockClear()
    ask.mockClear()
    act(() => void EventBus.trigger('em:user:set'))
    return [fetchTasks.mock.calls.length, ask.mock.calls.length]
  }
  wait()
  expect(reload()).toEqual([1, 0])
  fireEvent.press(screen.getByText('Archive'))
  expect(reload()).toEqual([1, 1])
})

test('a list without a connection says so, and tries again', () => {
  const ask = jest.spyOn(client.entityManager.getAPI(), 'getPeopleArchivedTasks')
  ask.mockImplementation((_query, done) => {
    setTimeout(() => done({ status: 0, body: null }), 500)
    return { abort() {} }
  })
  fireEvent.press(screen.getByText('Archive'))
  wait()
  expect(ask).toHaveBeenCalledTimes(2)
  fireEvent.press(screen.getByText('RETRY'))
  wait()
  expect(ask).toHaveBeenCalledTimes(4)
  fireEvent.press(screen.getByText('DISMISS'))
  expect(screen.queryByText('RETRY')).toBeNull()
  // Nobody knows yet whether there are any.
  expect(screen.getByText('Loading archived tasks failed')).toBeTruthy()
  fireEvent.press(screen.getByText('Try again'))
  expect(screen.queryByText('RETRY')).toBeNull()
  wait()
  expect(screen.getByText('RETRY')).toBeTruthy()
  ask.mockImplementation((_query, done) => {
    done({ status: 200, body: {} })
    return { abort() {} }
  })
  act(() => void EventBus.trigger('app:network', 'online'))
  expect(screen.getByText("Ann hasn't archived any tasks you've sent")).toBeTruthy()
})
