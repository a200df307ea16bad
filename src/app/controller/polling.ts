import { AppConfig } from '../appConfig'
import { log } from '../log'
import type { Controller } from './Controller'

/** Starts the chain of polls: there is one at most, and the period runs between two fetches. */
export function setupInboundMessagePolling(controller: Controller, pollNow = false): void {
  if (controller.inboundMessagePolling) return
  log('CTRL: setupInboundMessagePolling')
  controller.inboundMessagePolling = true
  if (pollNow) poll(controller)
  else schedulePoll(controller)
}

export function stopInboundMessagePolling(controller: Controller): void {
  if (!controller.inboundMessagePolling) return
  log('CTRL: stopInboundMessagePolling')
  controller.inboundMessagePolling = false
  clearPoll(controller)
}

function schedulePoll(controller: Controller): void {
  controller.inboundMessagePoll ??= setTimeout(
    () => poll(controller),
    AppConfig.sync.pollingFrequency,
  )
}

function poll(controller: Controller): void {
  clearPoll(controller)
  controller.getAndQueueMessages(() => {
    if (controller.inboundMessagePolling) schedulePoll(controller)
  })
}

function clearPoll(controller: Controller): void {
  if (controller.inboundMessagePoll !== null) clearTimeout(controller.inboundMessagePoll)
  controller.inboundMessagePoll = null
}
