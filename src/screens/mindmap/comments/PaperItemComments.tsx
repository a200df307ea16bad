import { toCreatorRecord } from '../../../entities/creatorRecord'
import { useTranslation } from '../../../i18n/useTranslation'
import type { CommentRecord } from '../../../models/attributeTypes'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { CommentThread } from '../../../ui/comments/CommentThread'
import { useAttachmentThumbnails } from '../../../ui/files/useAttachmentThumbnails'
import { hasBranchRight, mayEditBranch } from '../../../ui/rights/branchRights'
import type { BranchTabProps } from '../branch/branchTabs'
import { mayDeleteComment } from './commentRights'
import { PaperItemCommentItem } from './PaperItemCommentItem'
import { useBranchEntries } from './useBranchEntries'

const RIGHT = 'update/comments/add'

/** What is said about a branch, and the files that came with it. */
export function PaperItemComments({ item, paper, navigation, isActive }: BranchTabProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(paper, 'change:permissions')
  const entries = useBranchEntries(item)
  const thumbnails = useAttachmentThumbnails(item)
  const surroundings = { entityManager, navigation, t }
  const mayReact = hasBranchRight(
    item,
    'update/comments/update/reactions',
    surroundings.entityManager,
  )
  const mayDelete = (comment: CommentRecord) => mayDeleteComment(paper, comment, entityManager)

  /** Other visitors of a public map don't hold the user. */
  const introduceVisitor = () => {
    const { user } = entityManager
    return { addedByObject: !user || paper.isUserMember(user.id) ? null : toCreatorRecord(user) }
  }
  return (
    <CommentThread
      item={item}
      document={paper}
      entries={entries}
      renderEntry={({ key: _, ...entry }, presses) => (
        <PaperItemCommentItem
          {...entry}
          {...presses}
          item={item}
          paper={paper}
          navigation={navigation}
          thumbnails={entry.file || entry.comment?.attachments?.length ? thumbnails : undefined}
          mayReact={mayReact}
          mayDelete={entry.comment !== undefined && mayDelete(entry.comment)}
        />
      )}
      emptyText={
        item.isMainIdea() ? t('Comment on this central idea') : t('Comment on this branch')
      }
      mayDelete={mayDelete}
      mayReact={mayReact}
      isSeen={isActive}
      mayComment={hasBranchRight(item, RIGHT, surroundings.entityManager)}
      askForRight={() => mayEditBranch(item, RIGHT, surroundings)}
      getDetails={introduceVisitor}
    />
  )
}
