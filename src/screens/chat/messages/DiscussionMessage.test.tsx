import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Profiler } from 'react'
import type { DiscussionMessageAttributes } from '../../../models/chats/messageAttributes'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { clipboard } from '../../../platform/clipboard/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { createChat } from '../testing/createChat'
import { DiscussionMessage, type DiscussionMessageProps } from './DiscussionMessage'
import { DiscussionMessagesSheet } from './DiscussionMessagesSheet'

type Messages = Record<string, Partial<DiscussionMessageAttributes>>

/** One person's messages in a row; `drawn` notes the ids of the rows as they are drawn. */
function openThread(messages: Messages, props: Partial<DiscussionMessageProps> = {}) {
  const client = createChat(messages)
  const drawn: string[] = []
  const ids = Object.keys(messages)
  render(
    <KitProvider>
      {ids.map((id, index) => (
        <Profiler key={id} id={id} onRender={() => drawn.push(id)}>
          <DiscussionMessage
            discussionMessage={client.get('DISCUSSION_MESSAGE', id)}
            discussion={client.get('DISCUSSION', 'chat')}
            navigation={{ navigate: jest.fn() } as never}
            reactionsEnabled
            isGroupParent={index === 0}
            isGroupEnd={index === ids.length - 1}
            showUnreadLabel={false}
            editingMessage={false}
            onAddReactionPress={jest.fn()}
            onLongPress={jest.fn()}
            {...props}
          />
        </Profiler>
      ))}
    </KitProvider>,
  )
  return { client, drawn: () => drawn.splice(0) }
}

const countButtons = (name: string) => screen.queryAllByRole('button', { name }).length

test('one person’s messages have one name and one button; each follows only itself', () => {
  const { client, drawn } = openThread({ one: {}, two: { text: '1 &lt; 2 :wave:' }, three: {} })
  expect(screen.getAllByText(/Ann/)).toHaveLength(1)
  expect(countButtons('Add reaction')).toBe(1)
  // It is whole when it is drawn first.
  expect(screen.getByText(/1 < 2 👋/)).toBeTruthy()
  expect(drawn()).toEqual(['one', 'two', 'three'])

  const reactions = [{ addedBy: 'me', emoji: '🎉', addedAt: '2024-05-01T10:00:00.000Z' }]
  act(() => {
    client.get('DISCUSSION_MESSAGE', 'two').set({ text: 'changed', reactions })
    client.get('DISCUSSION', 'chat').set('attachments', [])
    client.hold({ DISCUSSION_MESSAGE: { four: { discussionId: 'chat' } }, USER: { bo: {} } })
  })
  expect(screen.getByText(/changed/)).toBeTruthy()
  expect(countButtons('🎉 1')).toBe(1)
  expect(new Set(drawn())).toEqual(new Set(['two']))
})

test('who is gone is unknown; only a notice with files can be reacted to', () => {
  openThread({ one: { createdBy: 'gone' } })
  expect(screen.getByText(/Unknown/)).toBeTruthy()
  openThread({ joined: { type: 'NOTICE' } })
  expect(countButtons('Add reaction')).toBe(0)
  openThread({ added: { type: 'NOTICE', data: { type: 'ATTACHMENT_ADDED', attachmentIds: [] } } })
  expect(countButtons('Add reaction')).toBe(1)
})

async function openSheet(message: Partial<DiscussionMessageAttributes>, reactionsEnabled = true) {
  const client = createChat({ message })
  const presses = { onPressEditMessage: jest.fn(), onAddReactionPress: jest.fn() }
  const touched = client.get('DISCUSSION_MESSAGE', 'message')
  const onClose = jest.fn()
  render(
    <KitProvider>
      <DiscussionMessagesSheet
        message={touched}
        reactionsEnabled={reactionsEnabled}
        onClose={onClose}
        {...presses}
      />
    </KitProvider>,
  )
  await act(async () => {})
  return { client, touched, onClose, ...presses }
}

const OWN = { createdBy: 'me' }

test.each([
  ['one’s own', OWN, true, ['Copy Message Text', 'Edit Message', 'Add Reaction', 'Delete Message']],
  ['another’s', {}, true, ['Copy Message Text', 'Add Reaction']],
  ['another’s in a chat that one has left', {}, false, ['Copy Message Text']],
])('what can be done with %s message', async (_, message, reactionsEnabled, entries) => {
  await openSheet(message, reactionsEnabled)
  const shown = screen.getAllByText(/(Message|Reaction)/).map(({ props }) => props.children)
  expect(shown).toEqual(entries)
})

test('a message is edited by the composer, and goes only after a yes', async () => {
  const { client, touched, onPressEditMessage, onClose } = await openSheet(OWN)
  fireEvent.press(screen.getByText('Edit Message'))
  expect(onPressEditMessage).toHaveBeenCalledWith(touched)
  onClose.mockClear()

  fireEvent.press(screen.getByText('Delete Message'))
  expect(alerts.at(-1)?.title).toBe('Delete message?')
  act(() => pressAlertButton('Cancel'))
  expect(onClose).not.toHaveBeenCalled()
  expect(client.takeSent()).toEqual([])

  fireEvent.press(screen.getByText('Delete Message'))
  act(() => pressAlertButton('Yes'))
  expect(client.takeSent()).toEqual([['message', ['/deleted', true]]])
  expect(client.entityManager.getCollection('DISCUSSION_MESSAGE').get('message')).toBeUndefined()
})

test.each([
  ['as it reads', ''],
  ['whole, also where its end isn’t drawn', 'x'.repeat(60_000)],
])('a message is copied %s', async (_, end) => {
  const text =
    '<entity type="USER" id="ann" mention="true">@Ann</entity> https://a.test/b/ :wave: 1 &lt; 2'
  await openSheet({ text: text + end })
  fireEvent.press(screen.getByText('Copy Message Text'))
  await act(async () => {})
  expect(clipboard.text).toBe(`@Ann https://a.test/b/ 👋 1 < 2${end}`)
})
