import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { UserAttributes } from './userAttributes'

/** Notes that the signed-in user has seen these guides, unless that is known. */
export function markAsSeen(entityManager: EntityManager, keys: readonly string[]): void {
  const { user } = entityManager
  const missing = keys.filter((key) => user?.hasSeenInfoMessage(key) === false)
  if (missing.length === 0) return
  const builder = new PatchBuilder<UserAttributes>()
  for (const key of missing) builder.add('seenInfoMessages', key)
  user?.updateSeenInfoMessagesValues(entityManager, builder.getPatches())
}
