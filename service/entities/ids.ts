import { v5, validate, version } from 'uuid'
import { readBuildSettings } from '../../src/platform/buildSettings'
import { newId } from '../../src/platform/random'

/** The id that every client works out for the chat between these people. */
export const getChatId = (userIds: string[]): string =>
  v5([...new Set(userIds)].sort().join(''), readBuildSettings().DISCUSSION_ID)

/** Whether an id may be that of such a chat: all others are random. */
export const isChatId = (id: string): boolean => validate(id) && version(id) === 5

let lastTime = 0

/** An id that sorts after those given before, as the feed and its pages rely on. */
export function newFeedItemId(now: number): string {
  lastTime = Math.max(now, lastTime + 1)
  return getFeedItemId(lastTime, newId())
}

/** The same id for the same time and random part. */
export function getFeedItemId(time: number, id: string): string {
  const digits = Math.max(0, time).toString(16).padStart(12, '0')
  return `${digits.slice(0, 8)}-${digits.slice(8)}${id.slice(13)}`
}
