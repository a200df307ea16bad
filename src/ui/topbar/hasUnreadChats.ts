import type { EntityManager } from '../../entities/EntityManager'

const CHATS: readonly unknown[] = ['ONE_TO_ONE', 'MULTI_USER']

/** Whether a direct or group chat that is open for the user has messages that they haven't read. */
export function hasUnreadChats(entityManager: EntityManager | null): boolean {
  if (!entityManager) return false
  return entityManager
    .getCollection('DISCUSSION')
    .some((chat) => CHATS.includes(chat.get('type')) && chat.hasUnreadMessages(entityManager))
}
