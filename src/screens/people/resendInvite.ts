import type { EntityManager } from '../../entities/EntityManager'
import { Tracking } from '../../entities/Tracking'
import type { Translate } from '../../i18n/lookup'
import { Toast } from '../../ui/widgets/Toast'

/** Sends somebody the invitation once more, and says whether that worked. The service may refuse. */
export function resendInvite(userId: string, entityManager: EntityManager, t: Translate): void {
  const { user } = entityManager
  if (!user?.hasContactReceivedInvite(userId)) return
  entityManager.getAPI().resendInvite({ userId }, ({ status }) => {
    if (status !== 204) return Toast.show(t('Re-sending failed, please try again'))
    Tracking.track('invite resent')
    user.updateLocalContactResentInviteAtValue(entityManager, userId)
    Toast.show(t('Invite re-sent successfully'))
  })
}
