import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { isLateMessage } from '../../../models/chats/lateMessages'
import type { Controller } from '../Controller'

/** What came in late and is taken back marks its chat no longer. */
export function onRemoveDiscussionMessage(
  { entityManager }: Controller,
  message: DiscussionMessageModel,
): void {
  if (!isLateMessage(message)) return
  const chats = entityManager?.getCollection('DISCUSSION')
  chats?.get(message.get('discussionId') ?? '')?.trigger('change:lateMessages')
}
