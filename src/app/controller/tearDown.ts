import { AppConfig } from '../../basics/appConfig'
import { EventBus } from '../../basics/eventBus'
import { log } from '../../log'
import { createStats } from '../stats'
import type { Controller } from './Controller'
import { endSession } from './session'

const REQUESTS = [
  'apiRegisterRequest',
  'retrieveEntityRequest',
  'retrieveContactTasksRequest',
  'apiInitRequest',
  'apiMessagesRequest',
  'apiTimeRequest',
] as const

/** Ends all that goes on: requests, queues, timers, channel. What is stored stays as it is. */
export function reset(controller: Controller, cleanEntityManager = true): void {
  endSession(controller)
  for (const name of REQUESTS) {
    const request = controller[name]
    controller[name] = null
    request?.abort()
  }
  controller.cleanupSync(cleanEntityManager)
}

export function cleanupSync(controller: Controller, cleanEntityManager = true): void {
  controller.syncSetup = false
  controller.outboundMessageManager?.close()
  controller.outboundMessageManager = null
  // Emptying it also ends its wait for stragglers.
  controller.inboundMessageManager?.reset(0)
  controller.inboundMessageManager = null
  EventBus.off('inbound_message_manager/message', controller.processInboundMessages)
  EventBus.off('outbound_message_manager/sync:start', controller.onOutboundSyncStart)
  EventBus.off('outbound_message_manager/sync:end', controller.onOutboundSyncEnd)
  EventBus.off('outbound_message_manager/sync:stopped', controller.lookForService)
  controller.cleanupPubnub()
  if (AppConfig.sync.usePolling) controller.stopInboundMessagePolling()
  controller.cleanupStats()
  if (cleanEntityManager) controller.cleanupEntityManager()
}

export function cleanupStats(controller: Controller): void {
  controller.stats?.destroy()
  controller.stats = createStats()
}

export function cleanupEntityManager(controller: Controller): void {
  const { entityManager } = controller
  if (!entityManager) return
  log('CTRL: Autocompaction stopping for USER database')
  entityManager.databases.USER?.stopAutocompaction()
  controller.cleanupEntityEventListeners()
  entityManager.resetDatabaseQueue()
  controller.entityManager = null
}
