import type { EntityManager } from '../../../entities/EntityManager'
import type { Messages } from './messageWindow'

/** What the device has of a chat, oldest first. */
export const getHeldMessages = (discussionId: string, entityManager: EntityManager): Messages =>
  entityManager
    .getCollection('DISCUSSION_MESSAGE')
    .filterByDiscussion(discussionId)
    .orderByCreatedAt().models
