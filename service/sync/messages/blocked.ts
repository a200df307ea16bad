import type { Store } from '../../store/Store'

/**
 * Whether the other one in a chat of two has blocked the user. What the user does there looks done
 * to them and doesn't reach the other, who so needn't explain anything.
 */
export function isBlockedIn(store: Store, chatId: unknown, userId: string): boolean {
  const chat = store.get('DISCUSSION', chatId as string)
  if (chat?.type !== 'ONE_TO_ONE') return false
  return chat.members.some((member) => {
    const contacts = store.get('USER', member.userId)?.contacts ?? []
    return contacts.some((each) => each.userId === userId && each.blockedBy === member.userId)
  })
}
