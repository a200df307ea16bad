import { Store } from '../basics/disk/store'
import { isEqual } from '../basics/isEqual'
import type { EntityManager } from './EntityManager'
import { listInPayload } from './entityMappings'

/*
 * Up to where the messages of a chat are held without a gap. What the user wrote offline, or somebody
 * sent late, may stand before a gap. The store names the oldest message after which none is missing,
 * and not its time: one that isn't held any more tells that the store is older than the data.
 */

const KEY = 'oldestFetchedMessageIds'

type OldestIds = Record<string, string>

export const getOldestFetchedId = (chatId: string): string | undefined =>
  Store.read<OldestIds>(KEY)?.[chatId]

/** When that message was written; null when the newest page has to be fetched first. */
export function getFetchedSince(chatId: string, entityManager: EntityManager): string | null {
  return getTime(getOldestFetchedId(chatId), entityManager)
}

function getTime(id: string | undefined, entityManager: EntityManager): string | null {
  const message = id && entityManager.getCollection('DISCUSSION_MESSAGE').get(id)
  return message ? message.get('createdAt') : null
}

/** The service gives of each chat its newest messages, or a page that follows on the last one. */
export function noteFetchedMessages(
  entityManager: EntityManager,
  data: unknown,
  isWhole: boolean,
): void {
  const oldest = new Map<string, { id: string; createdAt: string }>()
  for (const message of listInPayload(data, 'DISCUSSION_MESSAGE')) {
    const { _id: id, createdAt, discussionId } = message
    const held = oldest.get(discussionId as string)
    if (!held || createdAt < held.createdAt) oldest.set(discussionId as string, { id, createdAt })
  }
  if (oldest.size === 0 && !isWhole) return
  Store.change<OldestIds>(KEY, (before) => {
    const known = isWhole ? {} : { ...before }
    for (const [chatId, { id, createdAt }] of oldest) {
      const since = getTime(known[chatId], entityManager)
      if (since === null || createdAt < since) known[chatId] = id
    }
    return isEqual(known, before ?? {}) ? undefined : known
  })
}
