import { isEqual } from '../../basics/isEqual'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { applyPatchesToRecord, type Patch } from '../../entities/patchEngine'
import type { CommentRecord, ReactionRecord } from '../../models/attributeTypes'
import { findHeld } from '../base/findHeld'
import { buildReactionPatches } from './buildReactionPatches'

/**
 * Stores what `Reactions` reports for a comment of a branch or a whiteboard element. Its list is
 * written as a whole, because a patch reaches only one level into the comments.
 */
export function updateCommentReactions(
  item: BaseModel,
  commentId: string,
  patches: readonly Patch[],
  entityManager: EntityManager,
): void {
  // Whoever is taken out of a mind map loses its branches.
  const entity = findHeld(item, entityManager)
  const comments = entity?.get('comments') as CommentRecord[] | undefined
  const comment = comments?.find(({ _id }) => _id === commentId)
  if (!entity || !comment) return
  const before: ReactionRecord[] = comment.reactions ?? []
  const changed = { reactions: before }
  applyPatchesToRecord(changed, patches)
  if (isEqual(changed.reactions, before)) return
  const update = new PatchBuilder<EntityAttributes>().updateByObject(
    'comments',
    { _id: commentId },
    'reactions',
    changed.reactions,
  )
  entityManager.updateEntity({ entity, patches: update.getPatches() })
}

/** Adds the user's reaction to a comment, unless it is there. */
export function addCommentReaction(
  item: BaseModel,
  commentId: string,
  emoji: string,
  entityManager: EntityManager,
): void {
  const own = { addedBy: entityManager.user?.id, emoji }
  updateCommentReactions(item, commentId, buildReactionPatches(own, true), entityManager)
}
