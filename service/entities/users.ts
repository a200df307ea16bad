import { newId } from '../../src/platform/random'
import { getDefaultPermissions } from '../access/permissionMaps'
import type { Context } from '../context'
import { badRequest } from '../http/answers'
import { getNameInMail, mayMail, tooMany } from '../mails'
import { indexes } from '../store/indexes'
import { createEntity } from '../sync/changes'
import { checkConfirmed } from '../sync/messages/people'
import { service } from '../sync/publish'
import type { DocumentRecord, UserRecord } from './records'
import { fillBlanks } from './shapes'

const PALETTES = 40

export const normalizeEmail = (email: string) => email.trim().toLowerCase()

export const isEmail = (email: string) => /^[^@\s]+@[^@\s]+$/.test(email) && email.length <= 254

/** A new person, as every user record begins. */
export function createUser(
  { clock }: Pick<Context, 'clock'>,
  given: Partial<UserRecord> & Pick<UserRecord, 'fullname' | 'status'>,
): UserRecord {
  return fillBlanks<UserRecord>('USER', {
    _id: newId(),
    version: 1,
    profileVersion: 1,
    createdAt: clock.timestamp(),
    email: null,
    avatarUrl: null,
    avatarPalette: `PALETTE_${1 + Math.floor(Math.random() * PALETTES)}`,
    language: 'en',
    timezone: null,
    weekStartDay: 'MONDAY',
    signupStep: null,
    needToUpdateMarketingEmailsV2: false,
    evernoteStatus: 'NOT_AUTHORIZED',
    completedTasksAchievementCurrentCount: 0,
    completedTasksAchievementDismissedCount: 0,
    defaultPermissions: getDefaultPermissions(),
    ...given,
  })
}

/** The board for tasks that reach a user from outside; everyone has exactly one. */
export function createInbox({ _id: userId, createdAt }: UserRecord, id = newId()): DocumentRecord {
  const member = {
    _id: newId(),
    userId,
    permissionGroup: 'ADMIN',
    addedBy: userId,
    addedAt: createdAt,
  }
  return fillBlanks<DocumentRecord>('PROJECT', {
    _id: id,
    version: 1,
    createdAt,
    createdBy: userId,
    name: 'Inbox',
    type: 'INBOX',
    ownerUserId: userId,
    members: [member],
    visibility: 'PRIVATE',
    defaultView: 'WORKFLOW',
    lastUpdatedBy: userId,
    lastUpdatedAt: createdAt,
  })
}

/**
 * The user with this address; a new one waits under it until that person signs up. Until then they are called by
 * their address: what one person calls them isn't for the others.
 */
export function findOrInvite(context: Context, address: string, invitedBy: string): string {
  const { store } = context
  const email = normalizeEmail(address)
  checkConfirmed(store, invitedBy)
  const known = store.find(indexes.usersByEmail, email)[0]
  if (known) return known._id
  if (!isEmail(email)) throw badRequest('This is not an e-mail address.')
  const user = createUser(context, { fullname: email, email, status: 'PENDING' })
  createEntity(context, 'USER', user, service(invitedBy))
  mailInvitation(context, user, invitedBy)
  return user._id
}

export function mailInvitation(
  context: Context,
  { email, status }: UserRecord,
  invitedBy: string,
): void {
  if (!mayMail(context, 'invitation', email)) throw tooMany()
  const inviter = getNameInMail(context.store.get('USER', invitedBy)?.fullname)
  const next =
    status === 'PENDING' ? 'Sign up with this address to join.' : 'Open the app to answer.'
  const line = `Mail to ${email}: ${inviter} has invited you to Tovra. ${next} ${context.appUrl}`
  context.log(line.trimEnd())
}
