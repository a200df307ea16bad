import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Tracking } from '../../entities/Tracking'
import { getContact } from './contacts'
import type { UserModel } from './UserModel'
import type { UserAttributes, UserContact } from './userAttributes'

type Fields = Partial<Omit<UserContact, 'userId'>>

type UpdateOptions = {
  user: UserModel
  entityManager: EntityManager
  userIds: readonly string[]
  fields: Fields
  sendToServer?: boolean
}

function updateContacts(options: UpdateOptions): void {
  const { user, entityManager, userIds, fields, sendToServer = true } = options
  const builder = new PatchBuilder<UserAttributes>()
  for (const userId of userIds) {
    for (const [field, value] of Object.entries(fields)) {
      builder.updateByObject('contacts', { userId }, field, value)
    }
  }
  entityManager.updateEntity({ entity: user, patches: builder.getPatches(), sendToServer })
}

export function hideContact(user: UserModel, entityManager: EntityManager, userId: string): void {
  updateContacts({ user, entityManager, userIds: [userId], fields: { hidden: true } })
  Tracking.track('contact hidden')
  Tracking.increment('#contact hidden')
}

/** Takes back that the user has hidden them. */
export function reAddContact(user: UserModel, entityManager: EntityManager, userId: string): void {
  if (!getContact(user, userId)) return
  updateContacts({ user, entityManager, userIds: [userId], fields: { hidden: false } })
  Tracking.track('contact re-added')
  Tracking.increment('#contact re-added')
}

export function acceptContactInvite(
  user: UserModel,
  entityManager: EntityManager,
  userId: string,
): void {
  if (getContact(user, userId)?.status !== 'INVITE_RECEIVED') return
  updateContacts({ user, entityManager, userIds: [userId], fields: { status: 'CURRENT' } })
  Tracking.track('contact invite accepted')
}

export function blockContact(user: UserModel, entityManager: EntityManager, userId: string): void {
  const fields = { hidden: true, blockedBy: user.id }
  updateContacts({ user, entityManager, userIds: [userId], fields })
  Tracking.track('contact blocked')
}

export function unblockContact(
  user: UserModel,
  entityManager: EntityManager,
  userId: string,
): void {
  const fields = { blockedBy: null, hidden: false }
  updateContacts({ user, entityManager, userIds: [userId], fields })
  Tracking.track('contact un-blocked')
}

export function toggleFavouriteContact(
  user: UserModel,
  entityManager: EntityManager,
  userId: string,
): void {
  const contact = getContact(user, userId)
  if (!contact) return
  const favourite = !contact.favourite
  updateContacts({ user, entityManager, userIds: [userId], fields: { favourite } })
  const event = favourite ? 'contact favourited' : 'contact unfavourited'
  Tracking.track(event)
  Tracking.increment(`#${event}`)
}

export function updateContactLastInteractedAt(
  user: UserModel,
  entityManager: EntityManager,
  userId: string,
): void {
  // The service refuses to change a contact that there isn't, and a refusal loads all data anew.
  if (!getContact(user, userId)) return
  const fields = { lastInteractedAt: ServerTime.timestamp() }
  updateContacts({ user, entityManager, userIds: [userId], fields })
}

/** Sets a time to now for those who are contacts, on this device only: the server does the same. */
export function updateLocalContactTime(
  user: UserModel,
  entityManager: EntityManager,
  userIds: readonly string[],
  field: 'lastInteractedAt' | 'resentInviteAt',
): void {
  const contactIds = userIds.filter((userId) => getContact(user, userId))
  if (contactIds.length === 0) return
  const fields = { [field]: ServerTime.timestamp() }
  updateContacts({ user, entityManager, userIds: contactIds, fields, sendToServer: false })
}
