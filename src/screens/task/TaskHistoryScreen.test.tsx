import { act, render } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../../ui/kit/KitProvider'
import { TaskHistoryScreen } from './TaskHistoryScreen'

test('when the task goes, the history waits for whoever writes on a screen above it', () => {
  const client = new TaskClient({ TASK: { task: {} } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const leave = jest.fn()
  let comeBack = () => {}
  const navigation = {
    leave,
    isFocused: () => false,
    onFocus(handler: () => void) {
      comeBack = handler
      return () => {}
    },
  }
  render(
    <KitProvider>
      <TaskHistoryScreen
        navigation={navigation as never}
        params={{ taskId: 'task' }}
        screenProps={{}}
      />
    </KitProvider>,
  )
  act(() => void client.entityManager.getCollection('TASK').remove('task'))
  expect(leave).not.toHaveBeenCalled()
  act(() => comeBack())
  expect(leave).toHaveBeenCalledTimes(1)
})
