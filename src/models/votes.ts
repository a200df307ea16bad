import { ServerTime } from '../api/serverTime'
import type { BaseModel, EntityAttributes } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { ReactionRecord } from './attributeTypes'
import { sendEdit } from './itemEdits'

const THUMBS_UP = '\u{1F44D}'

/** A thumbs-up counts in every skin tone. */
export const isVote = ({ emoji }: ReactionRecord): boolean => emoji.startsWith(THUMBS_UP)

export const isOwnReaction = ({ addedBy }: ReactionRecord, em: EntityManager): boolean =>
  addedBy === em.user?.id

/** Each user has at most one reaction of one emoji on an item. */
export function addReaction(item: BaseModel, em: EntityManager, emoji: string): number | undefined {
  const own = { addedBy: em.user?.id, emoji }
  const reaction = { ...own, addedAt: ServerTime.timestamp() }
  return sendEdit(item, em, new PatchBuilder<EntityAttributes>().add('reactions', reaction, own))
}

export function removeReaction(
  item: BaseModel,
  em: EntityManager,
  ...emojis: string[]
): number | undefined {
  const patches = new PatchBuilder<EntityAttributes>()
  for (const emoji of emojis) patches.removeByObject('reactions', { addedBy: em.user?.id, emoji })
  return sendEdit(item, em, patches)
}

/** Gives the user's vote, or takes it back in whatever skin tone it was given. */
export function toggleVote(
  item: BaseModel,
  em: EntityManager,
  reactions: readonly ReactionRecord[],
): number | undefined {
  const votes = reactions.filter((each) => isVote(each) && isOwnReaction(each, em))
  if (votes.length === 0) return addReaction(item, em, THUMBS_UP)
  return removeReaction(item, em, ...votes.map(({ emoji }) => emoji))
}
