import { AppConfig } from '../appConfig'
import { log } from '../log'
import type { Controller } from './Controller'

/** While the service gives no answer, the user's changes wait for the next poll too. */
const PAUSE_WITHOUT_ANSWER = 15_000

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

/** The service has just been found out of reach, though the system reports a network. */
export function pollSoon(controller: Controller): void {
  // A poll that is under way schedules the next one itself.
  if (controller.inboundMessagePoll === null) return
  clearPoll(controller)
  schedulePoll(controller, PAUSE_WITHOUT_ANSWER)
}

function schedulePoll(controller: Controller, pause = AppConfig.sync.pollingFrequency): void {
  controller.inboundMessagePoll ??= setTimeout(() => poll(controller), pause)
}

function poll(controller: Controller): void {
  clearPoll(controller)
  controller.getAndQueueMessages(() => {
    if (!controller.inboundMessagePolling) return
    const isAnswered = controller.isOnline && controller.isRegistered
    schedulePoll(controller, isAnswered ? undefined : PAUSE_WITHOUT_ANSWER)
  })
}

function clearPoll(controller: Controller): void {
  if (controller.inboundMessagePoll !== null) clearTimeout(controller.inboundMessagePoll)
  controller.inboundMessagePoll = null
}
