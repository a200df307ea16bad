import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { TaskCoverImage } from './TaskCoverImage'

test('the question for a picture goes with the right to change it', () => {
  const permissions = (value: 'YES' | 'NO') => ({ task: { value } })
  const coverImage = { largeUrl: 'a.png', smallUrl: 'a.png' }
  const client = new TaskClient({ TASK: { task: { coverImage, permissions: permissions('YES') } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const navigation = {} as never
  render(
    <KitProvider>
      <TaskCoverImage
        task={client.task}
        project={null}
        themeStyle="STYLE_1"
        navigation={navigation}
      />
    </KitProvider>,
  )
  fireEvent.press(screen.getByLabelText('Choose a cover image'))
  expect(screen.getByText('REMOVE COVER IMAGE')).toBeTruthy()
  for (const value of ['NO', 'YES'] as const) {
    act(() => void client.task.set('permissions', permissions(value)))
    expect(screen.queryByText('REMOVE COVER IMAGE')).toBeNull()
  }
})
