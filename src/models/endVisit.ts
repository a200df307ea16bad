import { EventBus } from '../basics/eventBus'

/** Signs a visitor out. That closes all questions. */
export function endVisit(onEnd?: () => void): void {
  EventBus.trigger('auth/logout', true, true, onEnd)
}
