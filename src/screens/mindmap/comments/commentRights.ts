import type { EntityManager } from '../../../entities/EntityManager'
import { Permissions } from '../../../entities/Permissions'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperModel } from '../../../models/maps/PaperModel'

/** As a rule only the writer, and whoever looks after the map. */
export const mayDeleteComment = (
  paper: PaperModel,
  { addedBy }: CommentRecord,
  { user }: EntityManager,
): boolean =>
  Permissions.hasPaperItemCommentPermission(
    'paperItem/update/comments/remove',
    paper,
    addedBy === user?.id,
  )
