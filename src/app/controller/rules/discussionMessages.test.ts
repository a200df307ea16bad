import { getLateMessages, noteLateMessage } from '../../../models/chats/lateMessages'
import { RulesClient } from '../../testing/RulesClient'

test('who takes back a message that came in late takes its mark along', async () => {
  const client = new RulesClient()
  await client.start()
  const discussions = { chat: { lastSeenDiscussionMessageCreatedAt: '2024-05-02T00:00:00.000Z' } }
  const message = { discussionId: 'chat', type: 'USER', createdAt: '2024-05-01T00:00:00.000Z' }
  await client.load({
    USER: { me: { discussions } },
    DISCUSSION: { chat: { type: 'MULTI_USER' } },
    DISCUSSION_MESSAGE: { late: message, known: message },
  })
  const [late, known] = ['late', 'known'].map((id) => client.get('DISCUSSION_MESSAGE', id))
  const chat = client.get('DISCUSSION', 'chat')
  // Twice, as after a crash.
  for (let i = 0; i < 2; i += 1) noteLateMessage(late, client.entityManager)
  expect(getLateMessages(chat, client.entityManager)).toEqual([late])

  const marks: boolean[] = []
  chat.on('change:lateMessages', () => marks.push(chat.hasUnreadMessages(client.entityManager)))
  for (const each of [known, late]) client.change(each, { deleted: true })
  expect(marks).toEqual([false])
  await client.end()
})
