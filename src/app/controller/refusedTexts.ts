import type { EntityType } from '../../entities/EntityTypes'
import { keepSentText } from '../../models/leftTexts'
import { isDeletion, type QueuedMessage } from '../../sync/messages'
import { getEntityId } from '../../sync/PendingChanges'
import type { Controller } from './Controller'
import { lookForLostTexts } from './lostTexts'
import { findWrittenTexts } from './writtenTexts'

/**
 * To be called before a message leaves the queue or counts as delivered, with the service's word on it if that is
 * known. Words that haven't come back among the changes of all may stand nowhere else: they wait among the drafts
 * until they are copied or known to have arrived.
 */
export function keepTexts(
  controller: Controller,
  message: QueuedMessage,
  status: number | null = null,
  queue = controller.outboundMessageManager,
): void {
  const entityId = getEntityId(message)
  if (!queue?.isPending(message) || entityId === null) return
  // The load of a start looks at them before it names the user.
  const updates = queue.getPendingUpdates(entityId, message.userId)
  const later = updates.slice(updates.indexOf(message) + 1)
  if (later.some(isDeletion)) return
  // Of several wordings only the last one counts, whose turn comes.
  const rewritten = new Set(later.flatMap((each) => [...findWrittenTexts(each).keys()]))
  for (const [name, text] of findWrittenTexts(message)) {
    if (!text || rewritten.has(name)) continue
    const entityType = message.data.type as EntityType
    keepSentText(message.userId, { text, entityType, entityId, name, status })
    lookForLostTexts(controller)
  }
}
