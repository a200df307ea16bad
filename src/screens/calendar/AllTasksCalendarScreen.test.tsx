import { fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { KitProvider } from '../../ui/kit/KitProvider'
import { AllTasksCalendarScreen } from './AllTasksCalendarScreen'

test('a press on the open tab takes the days to their top', () => {
  const client = new TaskClient()
  client.entityManager.getAPI = () => ({ getScheduledTasks: () => ({ abort() {} }) }) as never
  appInstance.controller = { entityManager: client.entityManager } as never
  render(
    <KitProvider>
      <AllTasksCalendarScreen {...({} as ScreenProps<'AllTasksCalendar'>)} />
    </KitProvider>,
  )
  const scrollTo = jest.fn()
  for (const { instance } of screen.UNSAFE_getAllByType(ScrollView)) {
    Object.assign(instance, { getScrollResponder: () => ({ scrollTo }) })
  }
  fireEvent.press(screen.getByRole('tab', { name: 'Due Date' }))
  expect(scrollTo).toHaveBeenCalledWith({ x: 0, y: 0, animated: true })
})
