import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../../ui/kit/KitProvider'
import { NotificationsScreen } from './NotificationsScreen'

const has = (name: string) => screen.queryByRole('button', { name }) !== null
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test.each(['Send', 'Cancel'])(
  'a card that another device dismisses stays for whoever is answering in it, until "%s"',
  (end) => {
    jest.useFakeTimers()
    const data = { taskId: 'task', taskFeedItems: [{ taskFeedItemId: 'item' }] }
    const comment = { _id: 'c', addedBy: 'ann', addedAt: '2024-03-12T10:00:00.000Z', text: 'Oak?' }
    const user = { _id: 'ann', fullname: 'Ann', avatarUrl: null, avatarPalette: null }
    const client = new TaskClient({
      USER: { me: {}, ann: { fullname: 'Ann' } },
      PROJECT: { board: { permissions: { project: { value: 'YES' } } } },
      TASK: { task: { projectId: 'board', comments: [comment] } },
      TASK_FEED_ITEM: {
        item: { taskId: 'task', type: 'UPDATE_COMMENTS_ADD', data: { value: 'c' }, user },
      },
      NOTIFICATION: { news: { type: 'TASK', data, text: 'News', timestamp: '2024-03-12T10:00Z' } },
    })
    appInstance.controller = { entityManager: client.entityManager } as never
    const navigation = { onFocus: () => () => {}, isFocused: () => true }
    render(
      <KitProvider>
        <NotificationsScreen
          navigation={navigation as never}
          params={{}}
          screenProps={{} as never}
        />
      </KitProvider>,
    )
    press('Reply')
    fireEvent.changeText(screen.getByLabelText('Add comment'), 'Yes')
    act(() => void client.get('NOTIFICATION', 'news').set('dismissed', true))
    expect(has('Dismiss')).toBe(true)
    press(end)
    act(() => jest.advanceTimersByTime(1000))
    expect(has('Dismiss')).toBe(false)
    // Under the same clock: what it clears would else be counted as one of Node's own, which then lacks one.
    screen.unmount()
    jest.useRealTimers()
  },
)
