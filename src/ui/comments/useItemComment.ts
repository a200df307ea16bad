import { ServerTime } from '../../basics/serverTime'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { CommentRecord } from '../../models/attributeTypes'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { newId } from '../../platform/random'
import { useEntityManager } from '../base/useEntityManager'
import { useMentions } from '../mentions/useMentions'
import type { WriteOptions } from '../mentions/writeMentions'
import type { CommentDraft } from './CommentComposer'
import { toCandidates } from './findMentionable'

export interface ItemCommentOptions {
  /** What is commented on, and the mind map or whiteboard that it is part of. */
  item: BaseModel
  document: DocumentModel
  mayComment: boolean
  /** Asked before it is sent; tells the user when they may not. */
  askForRight: () => boolean
  mentions?: WriteOptions
  /** What else the comment holds. */
  getDetails?: () => Partial<CommentRecord>
  onAddComment?: (comment: CommentRecord) => void
}

/** The next comment on a branch or on a whiteboard's element, until it is sent. */
export function useItemComment({
  item,
  document,
  mayComment,
  askForRight,
  mentions,
  getDetails,
  onAddComment,
}: ItemCommentOptions): CommentDraft {
  const entityManager = useEntityManager()
  const { input, fieldProps, pickFirst, text, write, begin } = useMentions({
    getCandidates: () => toCandidates(document.getMemberUserIds(), entityManager),
    keepAs: item.id,
  })
  const isReady = text.trim() !== ''

  const send = () => {
    if (!isReady || !askForRight()) return
    const comment: CommentRecord = {
      _id: newId(),
      addedBy: entityManager.user?.id ?? '',
      addedAt: ServerTime.timestamp(),
      reactions: [],
      ...getDetails?.(),
      ...write(mentions),
    }
    const patches = new PatchBuilder<EntityAttributes>().add('comments', comment).getPatches()
    entityManager.updateEntity({ entity: item, patches })
    document.updateLocalLastUpdatedValues(entityManager)
    begin()
    onAddComment?.(comment)
  }
  return { mayComment, input, fieldProps, pickFirst, isReady, send }
}
