import { useCallback, useMemo, useState } from 'react'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { getFiles } from '../../../ui/files/fileOwner'
import { type BranchEntry, getPaperItemComments } from './branchComments'

const NO_COMMENTS: CommentRecord[] = []

/**
 * Follows the comments of a branch. A file that is attached meanwhile joins them with the next comment;
 * one that is deleted leaves at once.
 */
export function useBranchEntries(item: PaperItemModel): BranchEntry[] {
  const getComments = () => item.get('comments') ?? NO_COMMENTS
  const comments = useEntityValue(item, 'change:comments', getComments)
  const files = useEntityValue(item, 'change:attachments', () => getFiles(item))
  const [listed, setListed] = useState(files)
  const listFiles = useCallback(() => setListed(getFiles(item)), [item])
  useEntityListener(item, 'change:comments', listFiles)
  return useMemo(() => {
    const held = new Set(files.map(({ _id }) => _id))
    return getPaperItemComments(
      comments,
      listed.filter(({ _id }) => held.has(_id)),
    )
  }, [comments, files, listed])
}
