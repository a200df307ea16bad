import type { EntityManager } from '../../entities/EntityManager'
import { newId } from '../../platform/random'
import type { DiscussionMessageModel } from './DiscussionMessageModel'
import type { DiscussionModel } from './DiscussionModel'
import type { DiscussionAttachment } from './discussionAttributes'
import { buildFilePatches, buildFiles, buildMessage, type NewMessage } from './messageRecord'

/** What was stored. */
export interface SentMessage {
  /** Files alone make none. */
  message: DiscussionMessageModel | null
  files: readonly DiscussionAttachment[]
}

/** The files go first, so that the message finds them wherever it arrives. */
export function sendMessage(
  discussion: DiscussionModel,
  entityManager: EntityManager,
  sent: NewMessage,
): SentMessage {
  const { user } = entityManager
  const _id = newId()
  const files = buildFiles(sent, _id)
  if (files.length > 0) {
    entityManager.updateEntity({ entity: discussion, patches: buildFilePatches(files) })
  }
  const place = { _id, discussionId: discussion.id, createdBy: user?.id ?? '' }
  const message = sent.text
    ? entityManager.addEntity({
        entityType: 'DISCUSSION_MESSAGE',
        attributes: buildMessage(sent, place),
      })
    : null
  if (discussion.isDirectDiscussion()) {
    const memberIds = discussion.getMembers(entityManager).flatMap(({ userId }) => userId ?? [])
    user?.updateLocalContactLastInteractedValues(entityManager, memberIds)
  }
  return { message, files }
}
