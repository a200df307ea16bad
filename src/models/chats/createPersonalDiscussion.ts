import { ServerTime } from '../../basics/serverTime'
import type { EntityManager } from '../../entities/EntityManager'

/** The chat in which the user keeps notes is made when it is first opened. */
export function createPersonalDiscussion(entityManager: EntityManager): void {
  const { user } = entityManager
  if (!user) return
  const createdAt = ServerTime.timestamp()
  entityManager.addEntity({
    entityType: 'DISCUSSION',
    attributes: {
      _id: user.getPersonalDiscussionId(),
      type: 'ONE_TO_ONE',
      createdBy: user.id,
      createdAt,
      members: [{ userId: user.id, addedBy: user.id, addedAt: createdAt }],
      avatarUrl: null,
      avatarPalette: null,
    },
  })
}
