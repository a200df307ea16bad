import { log } from '../../app/log'
import type { BaseModel } from '../../entities/BaseModel'
import type { EntityType } from '../../entities/EntityTypes'
import { removeAttachmentFromEntity } from '../../entities/relatedEntities'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { mayEditTask } from '../base/taskRights'
import type { Navigation } from '../kit/navigation'
import { askFirst } from '../widgets/askFirst'
import type { FileSurroundings } from './useOpenAttachment'

/** Takes a file from its task, once the user has said yes. */
export function deleteAttachment(
  task: TaskModel,
  project: ProjectModel | null | undefined,
  attachment: { _id: string },
  { entityManager, navigation, t }: FileSurroundings,
): void {
  const navigate: Navigation['navigate'] = (to) => navigation?.navigate(to)
  const surroundings = { entityManager, navigation: { navigate }, t }
  const mayDelete = () => mayEditTask(task, 'update/attachments/remove', surroundings)
  if (!mayDelete()) return
  askToDeleteAttachment({ owner: task, document: project, attachment, mayDelete, ...surroundings })
}

interface Deletion extends Pick<FileSurroundings, 'entityManager' | 't'> {
  owner: BaseModel
  /** The board or the mind map that is marked as changed. */
  document?: ProjectModel | PaperModel | null | undefined
  attachment: { _id: string }
  /** Asked once more at the answer. */
  mayDelete?: () => boolean
}

/** The same for whoever has checked the right. */
export function askToDeleteAttachment(deletion: Deletion): void {
  const { owner, document, attachment, mayDelete, entityManager, t } = deletion
  const remove = () => {
    // Others may have been faster, or have changed the rights meanwhile.
    const held = entityManager.getCollection(owner.entityType as EntityType).get(owner.id)
    if (!held || mayDelete?.() === false) return
    removeAttachmentFromEntity(entityManager, held, attachment)
    document?.updateLocalLastUpdatedValues(entityManager)
    log('Attachment deleted', attachment._id)
  }
  askFirst({
    t,
    title: t('Delete Attachment?'),
    message: t('Are you sure you want to delete this attachment?'),
    onConfirm: remove,
  })
}
