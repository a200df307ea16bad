import { getChatId } from '../../entities/ids'
import type { ChatRecord } from '../../entities/records'
import { getChatData } from '../../notifications/chatNames'
import { type Demo, demoId, userId } from '../Demo'
import { chatIdOf } from '../documents'
import { type NotificationRow, nameOf } from './names'

/** News of chats. */
export function getChatNews({ context: { store } }: Demo): NotificationRow[] {
  const chats = store.all('DISCUSSION')
  const describe = (chat: ChatRecord | undefined) =>
    chat ? getChatData(store, chat, userId('ellen')) : {}
  const named = (name: string) => describe(chats.find((chat) => chat.name === name))
  const priya = store.get('DISCUSSION', getChatId([userId('ellen'), userId('priya')]))
  const opening = store.get('DISCUSSION', chatIdOf('opening'))
  return [
    { type: 'UNREAD_DISCUSSION', hours: 0.5, data: describe(priya) },
    { type: 'UNREAD_DISCUSSION', hours: 0.8, data: named('Workshop') },
    {
      type: 'UNREAD_DISCUSSION',
      hours: 1.4,
      data: describe(store.get('DISCUSSION', chatIdOf('autumn'))),
    },
    { type: 'UNREAD_DISCUSSION', hours: 1.9, data: named('Opening party') },
    {
      type: 'DISCUSSION_MENTION',
      hours: 43,
      data: {
        ...describe(opening),
        discussionMessageId: demoId(`message ${opening?._id} 0`),
        userEntityXml: nameOf('priya'),
      },
    },
    {
      type: 'DISCUSSION',
      hours: 148,
      data: {
        ...named('Workshop'),
        type: 'ATTACHMENT_ADDED',
        attachmentIds: [demoId('file invoice-bearing.pdf jonas')],
        sourceUserEntityXml: nameOf('jonas'),
      },
    },
    {
      type: 'DISCUSSION',
      hours: 699,
      data: { ...named('Workshop'), type: 'CREATED', sourceUserEntityXml: nameOf('tomas') },
      dismissed: true,
    },
  ]
}
