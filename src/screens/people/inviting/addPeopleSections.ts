import type { EntityManager } from '../../../entities/EntityManager'
import type { UserModel } from '../../../models/people/UserModel'
import type { UserContact } from '../../../models/people/userAttributes'
import type { LiveSection } from '../../../ui/base/useLiveList'
import { normaliseAddress } from './addresses'

/**
 * The contacts whom the user has just invited, has hidden, and has blocked. Those who were invited are
 * there as soon as the server has made them contacts.
 */
export function listAddedPeople(
  invited: readonly string[],
  entityManager: EntityManager,
): LiveSection<UserModel>[] {
  const { user } = entityManager
  const users = entityManager.getCollection('USER')
  const find = (contacts: readonly UserContact[] = []) =>
    contacts.flatMap(({ userId }) => users.get(userId) ?? [])
  const byName = (contacts?: readonly UserContact[]) =>
    users.getByIds((contacts ?? []).map(({ userId }) => userId)).orderByFullname().models
  const addresses = invited.map(normaliseAddress)
  const pending = find(user?.get('contacts')).filter((each) =>
    addresses.includes(normaliseAddress(each.get('email'))),
  )
  return [
    ...(invited.length > 0 ? [{ id: 'pending-contacts', data: pending }] : []),
    ...[
      { id: 'hidden-contacts', data: byName(user?.getHiddenContacts()) },
      { id: 'blocked-contacts', data: byName(user?.getContactsBlockedByUser()) },
    ].filter(({ data }) => data.length > 0),
  ]
}
