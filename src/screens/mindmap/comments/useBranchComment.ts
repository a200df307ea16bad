import { useState } from 'react'
import { ServerTime } from '../../../api/serverTime'
import { toCreatorRecord } from '../../../entities/creatorRecord'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { newId } from '../../../platform/random'
import { hasBranchRight, mayEditBranch } from '../../../ui/base/branchRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { CommentDraft } from '../../../ui/comments/CommentComposer'
import type { MentionCandidate } from '../../../ui/mentions/mentionDraft'
import { useMentions } from '../../../ui/mentions/useMentions'
import type { WrittenMentions } from '../../../ui/mentions/writeMentions'
import type { BranchTabProps } from '../branch/branchTabs'

const RIGHT = 'update/comments/add'

interface BranchComment extends CommentDraft {
  /** Tells the user why they may not comment. */
  refuse: () => void
}

/** The next comment on a branch, until it is sent. */
export function useBranchComment(
  { item, paper, navigation }: Pick<BranchTabProps, 'item' | 'paper' | 'navigation'>,
  onSend: () => void,
): BranchComment {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const [people] = useState(() => findMembers(paper, entityManager))
  const { input, fieldProps, text, write, begin } = useMentions({ getCandidates: () => people })
  const isReady = text.trim() !== ''

  const send = () => {
    if (!isReady || !mayEditBranch(item, RIGHT, surroundings)) return
    const comment = createComment(write(), paper, entityManager)
    const patches = new PatchBuilder<PaperItemAttributes>().add('comments', comment).getPatches()
    entityManager.updateEntity({ entity: item, patches })
    paper.updateLocalLastUpdatedValues(entityManager)
    begin()
    onSend()
  }
  return {
    mayComment: hasBranchRight(item, RIGHT, surroundings),
    refuse: () => mayEditBranch(item, RIGHT, surroundings),
    input,
    fieldProps,
    isReady,
    send,
  }
}

/** Everybody on the map but the user. */
function findMembers(paper: PaperModel, store: EntityManager): MentionCandidate[] {
  const users = store.getCollection('USER')
  return paper.getMemberUserIds().flatMap((id) => {
    const member = id === store.user?.id ? undefined : users.get(id)
    return member ? { id: member.id, fullname: member.get('fullname') } : []
  })
}

function createComment(
  written: WrittenMentions,
  paper: PaperModel,
  { user }: EntityManager,
): CommentRecord {
  const addedBy = user?.id ?? ''
  // Other visitors of a public map don't hold the user.
  const isKnown = !user || paper.isUserMember(addedBy)
  return {
    _id: newId(),
    addedBy,
    addedByObject: isKnown ? null : toCreatorRecord(user),
    addedAt: ServerTime.timestamp(),
    reactions: [],
    ...written,
  }
}
