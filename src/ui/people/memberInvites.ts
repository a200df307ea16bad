import type { EntityManager } from '../../entities/EntityManager'
import { newId } from '../../platform/random'

/** Somebody to be added to a document, as the server takes them: a user or an address. */
export interface MemberInvite {
  _id: string
  userId: string | null
  email: string | null
  fullname: string | null
  permissionGroup: string
}

/** First the users who are known here, then the addresses. */
export function createMemberInvites(
  userIds: readonly string[],
  emailAddresses: readonly string[],
  entityManager: EntityManager,
): MemberInvite[] {
  const users = entityManager.getCollection('USER')
  const shared = () => ({ _id: newId(), permissionGroup: 'DEFAULT' })
  return [
    ...userIds
      .filter((userId) => users.get(userId))
      .map((userId) => ({ ...shared(), userId, email: null, fullname: null })),
    ...emailAddresses.map((email) => ({
      ...shared(),
      userId: null,
      email,
      fullname: email.split('@')[0] || email,
    })),
  ]
}
