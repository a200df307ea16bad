import { v5 } from 'uuid'
import { AppConfig } from '../../basics/appConfig'

const UUID = /^[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}$/

export const isUuid = (value: unknown): value is string =>
  typeof value === 'string' && UUID.test(value)

/** Every client works out the same id for the chat between the same people, or for one's own notes. */
export function generateDiscussionUuid(userIds: readonly string[]): string {
  const name = [...new Set(userIds)].sort().join('')
  return v5(name, AppConfig.discussionUuidNamespace)
}

export function generateBoardDiscussionUuid(entityType: string, entityId: string): string {
  return v5(`${entityType.toLowerCase()}-${entityId}`, AppConfig.discussionUuidNamespace)
}
