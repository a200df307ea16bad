import type { EntityType } from '../../entities/EntityTypes'
import type { SyncResult } from '../../sync/messages'
import type { OutboundMessageManager } from '../../sync/OutboundMessageManager'
import { log } from '../log'
import type { Controller } from './Controller'
import type { MessageWork } from './messageWork'
import { settleAcknowledged } from './settling'

/** The server's word on messages of this client: they leave the outbound queue, whatever it is. */
export function applySyncResults(controller: Controller, work: MessageWork): void {
  const results = (work.data.results ?? []) as SyncResult[]
  const queue = controller.outboundMessageManager
  if (queue) for (const result of results) acknowledge(controller, queue, result)
  if (results.some(({ status }) => status !== 200)) {
    log('CTRL: SYNC_RESULTS. Receieved sync error')
    controller.debouncedReInit()
  }
  work.finish()
}

function acknowledge(
  controller: Controller,
  queue: OutboundMessageManager,
  { messageId }: SyncResult,
): void {
  const message = queue.getMessage(messageId)
  if (message?.type === 'CREATE_ENTITY') {
    const { type, attributes } = message.data as { type: EntityType; attributes: { _id: string } }
    const collection = controller.entityManager?.getCollection(type)
    collection?.get(attributes._id)?.setPersisted(true)
  }
  queue.getMessageProcessedCallback(messageId)?.()
  const isPending = message !== null && queue.isPending(message)
  queue.removeMessage(messageId)
  if (message) settleAcknowledged(controller, message, isPending)
}
