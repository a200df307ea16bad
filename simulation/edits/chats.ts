import { DOCUMENT_TYPES } from '../SharedDocuments'
import {
  add,
  type Edit,
  type Moment,
  patch,
  pickDocument,
  pickEntity,
  pickName,
  remove,
} from './Edit'

/** That of a shared document, or one between people. */
function pickChat(moment: Moment) {
  const { chance } = moment
  if (chance.happens(0.3)) return pickEntity(moment, 'DISCUSSION', { type: 'MULTI_USER' })
  const parentId = pickDocument(moment, chance.pick(DOCUMENT_TYPES))
  return parentId ? pickEntity(moment, 'DISCUSSION', { parentId }) : undefined
}

export const writeMessage: Edit = (moment) => {
  const chat = pickChat(moment)
  if (!chat) return
  const data = { attachmentIds: [] }
  const message = { type: 'USER', discussionId: chat.id, text: pickName(moment), data }
  add(moment, 'DISCUSSION_MESSAGE', message, chat.get('parentId'))
}

const pickOwnMessage = (moment: Moment) =>
  pickEntity(moment, 'DISCUSSION_MESSAGE', { createdBy: moment.userId, type: 'USER' })

export const changeMessage: Edit = (moment) =>
  patch(moment, pickOwnMessage(moment), (patches) => patches.update('text', pickName(moment)))

export const removeMessage: Edit = (moment) => remove(moment, pickOwnMessage(moment))

/** Opening a chat marks its messages as read. */
export const readChat: Edit = (moment) => {
  const { store } = moment
  const chat = pickChat(moment)
  const seenAt = chat?.get('lastDiscussionMessageCreatedAt') as string | null | undefined
  if (chat && seenAt) store.user?.setLastSeenDiscussionMessageCreatedAt(store, chat.id, seenAt)
}
