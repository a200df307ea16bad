import { appInstance } from '../../../app/appInstance'
import type { DiscussionAttributes } from '../../../models/chats/discussionAttributes'
import type { DiscussionMessageAttributes } from '../../../models/chats/messageAttributes'
import { TaskClient } from '../../../models/testing/TaskClient'

type Messages = Record<string, Partial<DiscussionMessageAttributes>>

/** The group chat "chat" of "me" (Mia Berg) and "ann" (Ann Lee) with these messages, by id. */
export function createChat(messages: Messages = {}, chat: Partial<DiscussionAttributes> = {}) {
  const entries = Object.entries(messages).map(([id, message]) => [
    id,
    {
      type: 'USER',
      discussionId: 'chat',
      createdBy: 'ann',
      createdAt: '2024-05-01T10:00:00.000Z',
      text: id,
      ...message,
    },
  ])
  const client = new TaskClient({
    USER: { me: { fullname: 'Mia Berg' }, ann: { fullname: 'Ann Lee' } },
    DISCUSSION: {
      chat: { type: 'MULTI_USER', members: [{ userId: 'me' }, { userId: 'ann' }], ...chat },
    },
    DISCUSSION_MESSAGE: Object.fromEntries(entries),
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.takeSent()
  return client
}
