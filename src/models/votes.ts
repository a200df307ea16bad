import { ServerTime } from '../api/serverTime'
import type { BaseModel, EntityAttributes } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { ReactionRecord } from './attributeTypes'
import { sendEdit } from './itemEdits'

const THUMBS_UP = '\u{1F44D}'

/** A thumbs-up counts in every skin tone. */
export const isVote = ({ emoji }: ReactionRecord): boolean => emoji.startsWith(THUMBS_UP)

export const isOwnReaction = ({ addedBy }: ReactionRecord, entityManager: EntityManager): boolean =>
  addedBy === entityManager.user?.id

/** Each user has at most one reaction of one emoji on an item. */
export function addReaction(
  item: BaseModel,
  entityManager: EntityManager,
  emoji: string,
): number | undefined {
  const own = { addedBy: entityManager.user?.id, emoji }
  const reaction = { ...own, addedAt: ServerTime.timestamp() }
  return sendEdit(
    item,
    entityManager,
    new PatchBuilder<EntityAttributes>().add('reactions', reaction, own),
  )
}

export function removeReaction(
  item: BaseModel,
  entityManager: EntityManager,
  ...emojis: string[]
): number | undefined {
  const patches = new PatchBuilder<EntityAttributes>()
  for (const emoji of emojis)
    patches.removeByObject('reactions', { addedBy: entityManager.user?.id, emoji })
  return sendEdit(item, entityManager, patches)
}

/** Gives the user's vote, or takes it back in whatever skin tone it was given. */
export function toggleVote(
  item: BaseModel,
  entityManager: EntityManager,
  reactions: readonly ReactionRecord[],
): number | undefined {
  const votes = reactions.filter((each) => isVote(each) && isOwnReaction(each, entityManager))
  if (votes.length === 0) return addReaction(item, entityManager, THUMBS_UP)
  return removeReaction(item, entityManager, ...votes.map(({ emoji }) => emoji))
}
