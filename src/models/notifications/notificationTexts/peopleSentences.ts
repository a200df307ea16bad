/*
 * Maps types of notifications about people to functions that make their sentence. Many just put
 * one name from the data into a fixed text; others choose between two texts by a flag or by which
 * field is filled. Groups and pulses hand byEvent a further table that goes by what happened. The
 * names are markup already and are passed on as they are.
 */
import { byEvent, type Sentences } from '../../sentences'
import type { NotificationData } from './notificationData'

/** The user's account, team, contacts, groups and pulses. */
export const peopleSentences: Sentences<NotificationData> = {
  // When an invitation is made or revoked, userEntityXml is the one who invites, and the team is
  // theirs.
  VELTA_TEAM_INVITE_CREATED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} has invited you to join their Tovra Team.', { userName }),
  VELTA_TEAM_INVITE_REVOKED: ({ userEntityXml: userName }, t) =>
    t('{{userName}} revoked your invitation to join their Tovra Team.', { userName }),
  // For the answers it is the other way round: the same field names the one who was invited, and
  // the team is the reader's.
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
  // A missing flag counts as a first invitation.
  CONTACT_INVITE: ({ userEntityXml: userName, inviteResent }, t) =>
    inviteResent
      ? t('{{userName}} still wants to connect with you', { userName })
      : t('{{userName}} wants to connect with you', { userName }),
  // Which field is filled tells the two sides apart: the first names somebody whom the reader
  // blocked, the second somebody who blocked the reader. If both are there, the reader's own
  // blocking is told.
  CONTACT_BLOCKED: ({ blockedUserEntiyXml: blocked, blockedByUserEntityXml: blocker }, t) => {
    if (blocked) {
      return t(
        'You have blocked {{userName}}, they have been unassigned from any tasks you assigned to them.',
        { userName: blocked },
      )
    }
    // With neither name there is nobody to tell of, so there is no sentence.
    if (!blocker) return false
    return t(
      'You no longer have access to {{userName}}, they have been unassigned from any tasks you assigned to them.',
      { userName: blocker },
    )
  },
  USER_GROUP: byEvent({
    // The placeholders in the group texts are the field names themselves, so renaming a variable
    // here would leave its placeholder without a value.
    NAME_UPDATED: ({ sourceUserEntityXml, oldUserGroupEntityXml, userGroupEntityXml }, t) =>
      t(
        '{{sourceUserEntityXml}} changed name of group {{oldUserGroupEntityXml}} to {{userGroupEntityXml}}.',
        { sourceUserEntityXml, oldUserGroupEntityXml, userGroupEntityXml },
      ),
    MEMBER_REMOVED: ({ sourceUserEntityXml, userGroupEntityXml }, t) =>
      t('{{sourceUserEntityXml}} removed you from group {{userGroupEntityXml}}.', {
        sourceUserEntityXml,
        userGroupEntityXml,
      }),
    // Who added the user has a field of its own; the other group events use the source user.
    MEMBER_ADDED: ({ addedByUserEntityXml, userGroupEntityXml }, t) =>
      t('{{addedByUserEntityXml}} added you to group {{userGroupEntityXml}}.', {
        addedByUserEntityXml,
        userGroupEntityXml,
      }),
  }),
  PULSE: byEvent({
    COMMENT_ADDED: ({ userEntityXml: userName }, t) =>
      t('{{userName}} commented on your pulse.', { userName }),
  }),
  PULSE_MENTION: ({ userEntityXml: userName, answererEntityXml, replyDiscussionMessageId }, t) =>
    replyDiscussionMessageId
      ? t('{{userName}} mentioned you in a pulse for {{answererName}}', {
          userName,
          answererName: answererEntityXml,
        })
      : t('{{userName}} mentioned you in their pulse', { userName }),
  // Needs no names, just the flag. If it is missing, the authorization counts as still valid but
  // about to expire.
  EVERNOTE_REAUTH: ({ expired }, t) =>
    expired
      ? t(
          "Tovra's authorization to sync with Evernote has expired. Re-authorize to continue using Tovra with Evernote.",
        )
      : t(
          "Tovra's authorization to sync with Evernote will expire soon. Re-authorize to continue using Tovra with Evernote.",
        ),
}
