import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { KitProvider } from '../../ui/kit/KitProvider'
import { AllTasksCalendarScreen } from './AllTasksCalendarScreen'

afterEach(() => jest.useRealTimers())

/** Without an answer, the tasks go on loading. */
function open(answer?: { status: number }): void {
  const client = new TaskClient()
  const getScheduledTasks = (_query: unknown, done: (answer: unknown) => void) => {
    if (answer) done(answer)
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getScheduledTasks }) as never
  appInstance.controller = { entityManager: client.entityManager } as never
  render(
    <KitProvider>
      <AllTasksCalendarScreen {...({} as ScreenProps<'AllTasksCalendar'>)} />
    </KitProvider>,
  )
}

test('a calendar that stays open over a Sunday shows the new week', () => {
  // Drawing goes on by the real clock: what moves while the tasks load has no end.
  const doNotFake = ['requestAnimationFrame' as const, 'setImmediate' as const]
  jest.useFakeTimers({ now: new Date(2024, 4, 12, 23, 59, 59), doNotFake })
  open()
  act(() => jest.advanceTimersByTime(2000))
  expect(screen.getByText('This Week')).toBeTruthy()
  expect(screen.getAllByText('No Tasks')).toHaveLength(7)
})

test('a press on the open tab takes the days to their top', () => {
  open()
  const scrollTo = jest.fn()
  for (const { instance } of screen.UNSAFE_getAllByType(ScrollView)) {
    Object.assign(instance, { getScrollResponder: () => ({ scrollTo }) })
  }
  fireEvent.press(screen.getByRole('tab', { name: 'Due Date' }))
  expect(scrollTo).toHaveBeenCalledWith({ x: 0, y: 0, animated: true })
})

test('days of others aren’t said to have no tasks when the service couldn’t tell of any', async () => {
  open({ status: 0 })
  expect(screen.queryAllByText('No Tasks')).not.toEqual([])
  fireEvent.press(screen.getByRole('combobox', { name: 'All tasks for' }))
  fireEvent.press(screen.getByText('Anybody'))
  await act(async () => {})
  expect(screen.getByText('This view is read-only')).toBeTruthy()
  expect(screen.queryAllByText('No Tasks')).toEqual([])
})
