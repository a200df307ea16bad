import { v5 } from 'uuid'
import { readBuildSettings } from '../../src/platform/buildSettings'
import { newId } from '../../src/platform/random'

/** The id that every client works out for the chat between these people. */
export const getChatId = (userIds: string[]): string =>
  v5([...new Set(userIds)].sort().join(''), readBuildSettings().DISCUSSION_ID)

/** An id that sorts by its time, as the feed and its pages rely on. */
export function newFeedItemId(time: number, id = newId()): string {
  const digits = Math.max(0, time).toString(16).padStart(12, '0')
  return `${digits.slice(0, 8)}-${digits.slice(8)}${id.slice(13)}`
}
