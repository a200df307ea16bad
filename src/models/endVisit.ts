import { EventBus } from '../app/eventBus'
import { findLeftTexts, offerTextsAt } from './leftTexts'
import type { UserModel } from './people/UserModel'

/** Signs a visitor out. That closes all questions, and no other sign-in finds what was typed there. */
export function endVisit({ id }: UserModel, onEnd = () => {}): void {
  EventBus.trigger('auth/logout', true, true, () => {
    offerTextsAt(id, [...findLeftTexts(id).values()].flat())
    onEnd()
  })
}
