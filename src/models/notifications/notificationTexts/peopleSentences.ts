import type { Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

/** The user's team and contacts. */
export const peopleSentences: Sentences<NotificationData> = {
  VELTA_TEAM_INVITE_CREATED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has invited you to join their Tovra Team.', { userName }),
  VELTA_TEAM_INVITE_REVOKED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} revoked your invitation to join their Tovra Team.', { userName }),
  VELTA_TEAM_INVITE_ACCEPTED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has accepted their invitation to join your Tovra Team.', { userName }),
  VELTA_TEAM_INVITE_REJECTED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has rejected their invitation to join your Tovra Team.', { userName }),
  REMOVED_FROM_VELTA_TEAM: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has removed you from their Tovra Team.', { userName }),
  LEFT_VELTA_TEAM: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has left your Tovra Team.', { userName }),
  SIGNUP_VIA_INVITE: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has accepted your invite to join Tovra.', { userName }),
  CONTACT_INVITE: ({ userEntityXml: userName, inviteResent }, t) =>
    inviteResent
      ? t('{{userName}} still wants to connect with you', { userName })
      : t('{{userName}} wants to connect with you', { userName }),
  CONTACT_BLOCKED: ({ blockedUserEntiyXml: blocked, blockedByUserEntityXml: blocker }, t) => {
    if (blocked) {
      return t(
        'You have blocked {{userName}}, they have been unassigned from any tasks you assigned to them.',
        { userName: blocked },
      )
    }
    if (!blocker) return false
    return t(
      'You no longer have access to {{userName}}, they have been unassigned from any tasks you assigned to them.',
      { userName: blocker },
    )
  },
}
