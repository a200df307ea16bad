import type { Controller } from './Controller'

export type Timer = ReturnType<typeof setTimeout>

/**
 * A step that runs later and belongs to the present sign-in. Once that has ended, only `otherwise`
 * runs, so that a late answer never touches the data of the next user.
 */
export function inSession<Args extends unknown[]>(
  controller: Controller,
  step: (...args: Args) => void,
  otherwise?: () => void,
): (...args: Args) => void {
  const { session } = controller
  return (...args) => {
    if (controller.session === session) step(...args)
    else otherwise?.()
  }
}

/** A timer that ends with the session. */
export function runLater(controller: Controller, run: () => void, ms: number): void {
  const timer = setTimeout(() => {
    controller.timers.delete(timer)
    run()
  }, ms)
  controller.timers.add(timer)
}

/** For what may go on failing for a while: each failure in a row doubles the pause, up to half a minute. */
export function retryLater(controller: Controller, retry: () => void, failures: number): void {
  runLater(controller, retry, Math.min(1000 * 2 ** failures, 30_000))
}

/** Voids everything that was begun in this session and hasn't come to its end. */
export function endSession(controller: Controller): void {
  controller.session = {}
  for (const timer of controller.timers) clearTimeout(timer)
  controller.timers.clear()
  controller.debouncedReInit.cancel()
  controller.throttledAPI400Error.cancel()
  controller.throttledAPI401Error.cancel()
  controller.shouldProcessInboundMessageQueue = false
  controller.processingInboundMessageQueue = false
  controller.ignorePubnubMessages = false
  controller.isRegistered = false
  controller.isLoading = false
  controller.isDelivering = false
  controller.isSettling = false
  controller.outdatedAnswers = 0
  controller.waitingReloads = []
  controller.unansweredReloads = 0
  controller.isReloadPaused = false
  controller.waitingForRegistration = null
  controller.lostAcknowledgements.clear()
}
