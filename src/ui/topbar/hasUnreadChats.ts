import type { EntityManager } from '../../entities/EntityManager'

/** Whether a direct or group chat that is open for the user has messages that they haven't read. */
export function hasUnreadChats(entityManager: EntityManager | null): boolean {
  if (!entityManager) return false
  const chats = entityManager
    .getCollection('DISCUSSION')
    .filterByTypes(['ONE_TO_ONE', 'MULTI_USER'])
  return chats.filterByOpen(entityManager).getUnreadCount(entityManager) > 0
}
