import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { KitProvider } from '../../ui/kit/KitProvider'
import { offerLeftTexts } from '../../ui/words/offerLeftTexts'
import { TaskSubtasksScreen } from './TaskSubtasksScreen'
import type { TaskTabProps } from './taskTabs'

jest.mock('../../ui/sortable/moveByKeys', () => ({
  moveByKeys: ({ move }: { move: unknown }) => ({ onMove: move }),
}))

const subtasks = Object.entries({ Arms: 0, Legs: 0, Feet: 1024 }).map(([name, listPosition]) => ({
  ...{ _id: name, name, status: 'NOT_STARTED', listPosition },
}))
let client: TaskClient

beforeEach(() => {
  jest.useFakeTimers()
  client = new TaskClient({ TASK: { task: { subtasks, permissions: { task: { value: 'YES' } } } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const tab = { taskId: 'task', navigation: {} } as TaskTabProps
  render(
    <KitProvider>
      <TaskSubtasksScreen {...tab} />
    </KitProvider>,
  )
  fireEvent.press(screen.getByRole('checkbox', { name: 'Arms' }))
  fireEvent.press(screen.getByText('Arms'))
  fireEvent.changeText(screen.getByDisplayValue('Arms'), ' Low\narms ')
})
afterEach(() => jest.useRealTimers())

const leave = () => {
  screen.unmount()
  jest.advanceTimersByTime(1000)
}

test('what was ticked and typed is sent when the tab is left', () => {
  leave()
  expect(client.takeSent()).toEqual([
    ['task', ['/subtasks/_p0/name', 'Low arms']],
    ['task', ['/subtasks/_p0/status', 'COMPLETED']],
  ])
})

test('it brings no task back that somebody has deleted', () => {
  act(() => void client.entityManager.getCollection('TASK').remove([client.task]))
  leave()
  expect(client.takeSent()).toEqual([])
})

test('what somebody writes can be copied when others remove its item or the whole task', () => {
  const write = (name: string, text: string) => {
    fireEvent.press(screen.getByText(name))
    fireEvent.changeText(screen.getByDisplayValue(name), text)
  }
  fireEvent.press(screen.getByRole('button', { name: 'Remove Arms' }))
  write('Legs', 'Long legs')
  act(() => void client.task.set('subtasks', subtasks.slice(2) as never))
  act(() => jest.advanceTimersByTime(1000))
  expect(alerts).toMatchObject([{ title: 'Somebody has deleted this item.', message: 'Long legs' }])
  pressAlertButton('Discard')
  write('Feet', 'Low feet')
  const { task } = client
  act(() => void client.entityManager.getCollection('TASK').remove([task]))
  offerLeftTexts(task, client.entityManager)
  act(() => jest.advanceTimersByTime(1000))
  expect(alerts.map(({ message }) => message)).toEqual(['Low feet'])
  pressAlertButton('Discard')
})

test('nothing of it is sent once the right has gone, but what was typed can be copied', () => {
  act(() => void client.task.set('permissions', {}))
  leave()
  expect(client.takeSent()).toEqual([])
  expect(alerts.map(({ message }) => message)).toContain('Low arms')
})

test('an item also goes between two with one position, and the list shows where it is', () => {
  const move = (name: string, way: string) => {
    fireEvent(screen.getByText(name), 'move', way)
    act(() => jest.advanceTimersByTime(0))
    return screen.getAllByRole('checkbox').map((box) => box.props.accessibilityLabel)
  }
  expect(move('Feet', 'up')).toEqual(['Arms', 'Feet', 'Legs'])
  expect(move('Feet', 'down')).toEqual(['Arms', 'Legs', 'Feet'])
  expect(move('Legs', 'up')).toEqual(['Legs', 'Arms', 'Feet'])
})
