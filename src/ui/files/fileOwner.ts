import type { AttachmentRecord } from '../../models/attributeTypes'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'

/** What people attach files to: a task or a branch of a mind map. */
export type FileOwner = TaskModel | PaperItemModel

export const getOwnerType = ({ entityType }: FileOwner): 'TASK' | 'PAPER_ITEM' =>
  entityType === 'PAPER_ITEM' ? entityType : 'TASK'

const NO_FILES: AttachmentRecord[] = []

/** Always the same list until it changes. Other clients may have written null in its place. */
export const getFiles = (owner: FileOwner | null | undefined): AttachmentRecord[] =>
  owner?.attributes.attachments ?? NO_FILES
