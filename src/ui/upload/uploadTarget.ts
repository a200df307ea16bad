import type { EntityManager } from '../../entities/EntityManager'
import { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { PaperModel } from '../../models/maps/PaperModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { UploadRecord } from './types'

/** The task or branch that files are added to, and the board or map that it is on. */
export type UploadTarget = { isOnTemplate: boolean } & (
  | { name: 'Task'; entity: TaskModel; document?: ProjectModel }
  | { name: 'Paper Item'; entity: PaperItemModel; document?: PaperModel }
)

export function findTarget(
  { entityType, entityId }: UploadRecord,
  entityManager: EntityManager,
): UploadTarget | undefined {
  if (entityType === 'TASK') {
    const entity = entityManager.getCollection('TASK').get(entityId)
    const document = entityManager.getCollection('PROJECT').get(entity?.get('projectId'))
    const isOnTemplate = document?.get('type') === ProjectModel.Types.TEMPLATE
    return entity && { name: 'Task', entity, document, isOnTemplate }
  }
  if (entityType === 'PAPER_ITEM') {
    const entity = entityManager.getCollection('PAPER_ITEM').get(entityId)
    const document = entityManager.getCollection('PAPER').get(entity?.get('paperId'))
    const isOnTemplate = document?.get('type') === PaperModel.Types.TEMPLATE
    return entity && { name: 'Paper Item', entity, document, isOnTemplate }
  }
  return undefined
}
