import { forgetDraftsOf } from '../app/drafts'
import { EventBus } from '../app/eventBus'
import { findLeftTexts, findSentTexts, offerTextsAt } from './leftTexts'
import type { UserModel } from './people/UserModel'

/** Signs a visitor out. That closes all questions. */
export function endVisit(visitor: UserModel, onEnd = () => {}): void {
  EventBus.trigger('auth/logout', true, true, () => {
    offerTextsOfVisit(visitor)
    onEnd()
  })
}

/**
 * Once it is over: no other sign-in finds what was typed there, or what the service hasn't taken. So none of it stays
 * on the device, where others may be next.
 */
export function offerTextsOfVisit({ id }: UserModel): void {
  const lost = findSentTexts(id).flatMap(([place, { status }]) => (status === 200 ? [] : place))
  offerTextsAt(id, [...findLeftTexts(id).values(), lost].flat())
  forgetDraftsOf(id)
}
