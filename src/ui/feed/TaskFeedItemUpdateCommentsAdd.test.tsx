import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { listDrafts } from '../../basics/disk/drafts'
import type { CommentRecord } from '../../models/attributeTypes'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { openedUrls } from '../../platform/openUrl/index.node'
import { KitProvider } from '../kit/KitProvider'
import type { FeedRowProps } from './feedRow'
import { createOptimisticFeedItem } from './optimisticFeedItems'
import { TaskFeedItemUpdateCommentsAdd } from './TaskFeedItemUpdateCommentsAdd'

const MARKUP =
  '<a class="autolinked-link" href="https://evil.test">https://bank.test</a> :wave: https://a.test/b/'

const file = (_id: string) => ({ _id, filename: `${_id}.pdf`, type: 'UPLOAD' })

/** A row for a comment of this user, on a task with the files "one" and "two". */
function openRow(
  addedBy: string,
  given: Partial<CommentRecord>,
  props: Partial<FeedRowProps> = {},
) {
  const comment = { _id: 'c', addedBy, addedAt: '2024-03-12T10:00:00.000Z', text: '', ...given }
  const user = { _id: addedBy, fullname: 'Ann', avatarUrl: null, avatarPalette: null }
  const client = new TaskClient({
    USER: { me: {}, ann: { fullname: 'Ann' } },
    PROJECT: { board: { permissions: { project: { value: 'YES' } } } },
    TASK: {
      task: { projectId: 'board', comments: [comment], attachments: [file('one'), file('two')] },
    },
    TASK_FEED_ITEM: { item: { type: 'UPDATE_COMMENTS_ADD', data: { value: 'c' }, user } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.takeSent()
  const draw = (more: Partial<FeedRowProps> = {}) => (
    <KitProvider>
      <TaskFeedItemUpdateCommentsAdd
        taskFeedItem={client.get('TASK_FEED_ITEM', 'item')}
        task={client.task}
        project={client.get('PROJECT', 'board')}
        styles={{}}
        themeStyle="STYLE_1"
        onAddReactionPress={jest.fn()}
        {...props}
        {...more}
      />
    </KitProvider>
  )
  const { rerender } = render(draw())
  return { client, comment, redraw: (more: Partial<FeedRowProps>) => rerender(draw(more)) }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const has = (name: string) => screen.queryByRole('button', { name }) !== null

test('a text shows its links and emoji; each link opens what it shows', async () => {
  openRow('ann', { text: MARKUP })
  expect(screen.getByText(/👋/)).toBeTruthy()
  for (const link of screen.getAllByRole('link')) fireEvent.press(link)
  await act(async () => {})
  expect(openedUrls).toEqual(['https://bank.test', 'https://a.test/b/'])
})

test('the writer can delete a comment, and its files go with it', () => {
  const attachments = [{ attachmentId: 'one' }, { attachmentId: 'gone' }]
  const { client } = openRow('me', { text: 'Hello', attachments }, { showInlineReply: true })
  expect(screen.getByText('one.pdf')).toBeTruthy()
  expect(screen.queryByText('two.pdf')).toBeNull()
  expect(screen.getByText('1 attachment has been deleted')).toBeTruthy()
  expect(has('Reply')).toBe(false)
  press('Delete comment')
  expect(alerts.at(-1)?.message).toBe(
    'Are you sure you want to delete this comment and its attachments?',
  )
  const allow = (value: 'YES' | 'NO') =>
    act(() => void client.get('PROJECT', 'board').set('permissions', { project: { value } }))
  allow('NO')
  act(() => pressAlertButton('Yes'))
  expect([alerts.pop()?.title, client.takeSent()]).toEqual(['Sorry', []])
  allow('YES')
  press('Delete comment')
  act(() => pressAlertButton('Yes'))
  expect(client.takeSent()).toEqual([
    [
      'task',
      ['/attachments/_p0', undefined],
      ['/attachments/_p0', undefined],
      ['/comments/_p0', undefined],
    ],
  ])
  expect(screen.getByText('This message has been deleted')).toBeTruthy()
})

test('without a text only the files are told of, also those that are gone', () => {
  const attachments = [{ attachmentId: 'gone' }, { attachmentId: 'gone too' }]
  const { client } = openRow('ann', { attachments })
  act(() => void client.task.set('comments', []))
  expect(screen.getByText('Attached files:')).toBeTruthy()
  expect(screen.getByText('2 attachments have been deleted')).toBeTruthy()
  expect(screen.queryByText('This message has been deleted')).toBeNull()
  expect([has('Delete comment'), has('Reply')]).toEqual([false, false])
})

test('a comment can come after its entry, also one without a text', () => {
  const { client, comment } = openRow('ann', { text: 'Hello' })
  const attachments = [{ attachmentId: 'one' }]
  act(() => void client.task.set('comments', []))
  expect(screen.getByText('This message has been deleted')).toBeTruthy()
  act(() => void client.task.set('comments', [{ ...comment, text: '', attachments }]))
  expect(screen.getByText('one.pdf')).toBeTruthy()
  expect(screen.queryByText('This message has been deleted')).toBeNull()
})

test('a service that is silent about a name doesn’t hide the comment', () => {
  jest.useFakeTimers()
  const named = '<entity type="TASK" id="far" dynamiccontenttype="TASK_NAME">another task</entity>'
  const { client, comment } = openRow('ann', {})
  client.entityManager.getAPI = () => ({ getEntity() {} }) as never
  act(() => void client.task.set('comments', [{ ...comment, text: named }]))
  act(() => jest.advanceTimersByTime(1000))
  expect(screen.getByText(/another task/)).toBeTruthy()
  jest.useRealTimers()
})

test('an answer names whom it is for, and says for a moment that it is posted', () => {
  jest.useFakeTimers()
  const onAddComment = jest.fn()
  const { client, comment, redraw } = openRow(
    'ann',
    { text: 'Hello' },
    { showInlineReply: true, onAddComment },
  )
  client.get('PROJECT', 'board').set('members', [{ userId: 'ann' }, { userId: 'me' }] as never)
  redraw({})
  press('Reply')
  expect(screen.getByLabelText('Add comment').props.value).toBe('@Ann ')
  const write = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Add comment'), text)
    act(() => jest.advanceTimersByTime(300))
    expect(listDrafts('me')).toHaveLength(1)
  }
  write('@Ann yes')
  press('Send')
  expect(listDrafts('me')).toEqual([])
  expect(onAddComment).toHaveBeenCalledTimes(1)
  expect([has('Reply'), has('Cancel')]).toEqual([false, false])
  expect(screen.getByText('Posted successfully')).toBeTruthy()
  act(() => jest.advanceTimersByTime(600))
  press('Reply')
  write('@Ann no')
  act(() => void client.task.set('comments', []))
  press('Cancel')
  act(() => void client.task.set('comments', [comment]))
  expect([has('Reply'), listDrafts('me')]).toEqual([true, []])
  jest.useRealTimers()
})

test('nobody can react to a comment before the service knows it', () => {
  const { client, comment, redraw } = openRow('me', { text: 'Hello' })
  expect(has('Add reaction')).toBe(true)
  redraw({ taskFeedItem: createOptimisticFeedItem(client.task, comment, client.entityManager) })
  expect([has('Add reaction'), has('Delete comment')]).toEqual([false, true])
})
