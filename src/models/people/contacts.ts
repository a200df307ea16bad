import { ServerTime } from '../../basics/serverTime'
import { toTime } from '../dates/toTime'
import type { UserModel } from './UserModel'
import type { UserContact } from './userAttributes'

type ContactStatus = UserContact['status']

const RESEND_INVITE_AFTER = 60 * 60 * 1000

const NONE: readonly UserContact[] = []

function getContacts(user: UserModel, usePrevious: boolean): readonly UserContact[] {
  return (usePrevious ? user.previous('contacts') : user.get('contacts')) ?? NONE
}

/** By their list, which a change replaces: lists of people and chats ask for one contact a row. */
const indexes = new WeakMap<readonly UserContact[], ReadonlyMap<string, UserContact>>()

export function getContact(user: UserModel, userId: string): UserContact | undefined {
  const contacts = getContacts(user, false)
  let index = indexes.get(contacts)
  if (!index) {
    index = new Map(contacts.map((contact) => [contact.userId, contact]))
    indexes.set(contacts, index)
  }
  return index.get(userId)
}

export type ContactsByStatusOptions = {
  statuses: readonly ContactStatus[]
  /** Whether to leave the hidden ones out. */
  filterByHidden?: boolean
  usePreviousAttribute?: boolean
}

/** The contacts with such a status that neither side has blocked. */
export function getContactsByStatus(
  user: UserModel,
  { statuses, filterByHidden = true, usePreviousAttribute = false }: ContactsByStatusOptions,
): UserContact[] {
  return getContacts(user, usePreviousAttribute).filter(
    ({ status, blockedBy, hidden }) =>
      !blockedBy && statuses.includes(status) && !(filterByHidden && hidden),
  )
}

/** Whom the user can work with: also those who haven't answered an invitation yet. */
export const listContactIds = (user: UserModel | null | undefined): string[] =>
  user?.getCurrentOrInvitedContacts().map(({ userId }) => userId) ?? []

/** Those that the user has hidden, without the ones that the user has blocked. */
export function getHiddenContacts(user: UserModel, usePrevious: boolean): UserContact[] {
  return getContacts(user, usePrevious).filter(
    ({ hidden, blockedBy }) => hidden && blockedBy !== user.id,
  )
}

export function getContactsBlockedByUser(user: UserModel, usePrevious: boolean): UserContact[] {
  return getContacts(user, usePrevious).filter(({ blockedBy }) => blockedBy === user.id)
}

/** An invitation may be sent again when the last time is more than an hour ago. */
export function canResendInviteToContact(user: UserModel, userId: string): boolean {
  const contact = getContact(user, userId)
  if (contact?.status !== 'INVITE_SENT') return false
  if (!contact.resentInviteAt) return true
  const now = ServerTime.calculateServerTime().getTime()
  return now > toTime(contact.resentInviteAt) + RESEND_INVITE_AFTER
}
