import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { removeAttachmentFromEntity } from '../../entities/relatedEntities'
import type { Translate } from '../../i18n/lookup'
import { log } from '../../log'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { askFirst } from '../widgets/askFirst'

interface Deletion<Owner extends BaseModel> {
  entityManager: EntityManager
  t: Translate
  owner: Owner
  /** The board or the mind map that is marked as changed. */
  document?: ProjectModel | PaperModel | null
  attachment: { _id: string }
  /** Tells the user when they may not. */
  isAllowed: (owner: Owner) => boolean
}

/** Takes a file from what it hangs on, once the user has said yes. */
export function deleteAttachment<Owner extends BaseModel>({
  owner,
  document,
  attachment,
  ...question
}: Deletion<Owner>): void {
  const { entityManager, t } = question
  askFirst({
    ...question,
    entity: owner,
    title: t('Delete Attachment?'),
    message: t('Are you sure you want to delete this attachment?'),
    onConfirm(held) {
      removeAttachmentFromEntity(entityManager, held, attachment)
      document?.updateLocalLastUpdatedValues(entityManager)
      log('Attachment deleted', attachment._id)
    },
  })
}
