import type { EntityManager } from '../../../entities/EntityManager'
import { Tracking } from '../../../entities/Tracking'
import type { Translate } from '../../../i18n/lookup'
import { TOO_MANY } from '../../../models/people/tellOfTooManyInvitations'
import type { UserModel } from '../../../models/people/UserModel'
import { isStillSignedIn } from '../../../ui/base/isStillSignedIn'
import { getPressTime } from '../../../ui/kit/press/skipDoublePress'
import { Toast } from '../../../ui/widgets/Toast'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

/** Until when a press is part of the one before. Refused, it would look as if that one had failed. */
const settledAt = new WeakMap<UserModel, number>()

/** Sends somebody the invitation once more, and says whether that worked. The service may refuse. */
export function resendInvite(userId: string, entityManager: EntityManager, t: Translate): void {
  const { user } = entityManager
  const person = entityManager.getCollection('USER').get(userId)
  if (!person || !user?.hasContactReceivedInvite(userId)) return
  if (getPressTime() < (settledAt.get(person) ?? 0)) return
  settledAt.set(person, Number.POSITIVE_INFINITY)
  entityManager.getAPI().resendInvite({ userId }, ({ status }) => {
    settledAt.set(person, performance.now() + SETTLED)
    if (!isStillSignedIn(entityManager)) return
    if (status === TOO_MANY) return Toast.show(t('Too many attempts. Please try again soon.'))
    if (status !== 204) return Toast.show(t('Re-sending failed, please try again'))
    Tracking.track('invite resent')
    user.updateLocalContactResentInviteAtValue(entityManager, userId)
    Toast.show(t('Invite re-sent successfully'))
  })
}
