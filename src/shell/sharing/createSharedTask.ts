import { ServerTime } from '../../api/serverTime'
import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { Tracking } from '../../entities/Tracking'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { listPositions } from '../../models/tasks/listPositions'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { ShareItem } from '../../platform/incomingShares'
import type { UploadFile } from '../../ui/upload/types'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { joinTexts } from './shareText'

const ZONE = 'NOW'

/** The task lies in the user's inbox and among what they do now, last in each order. */
export function createSharedTask(
  entityManager: EntityManager,
  inbox: ProjectModel,
  { name, data }: { name: string; data: readonly ShareItem[] },
): TaskModel {
  const userId = entityManager.user?.id ?? ''
  const board = { projectId: inbox.id, entityManager }
  const inZone = { zone: ZONE, userId, entityManager } as const
  const task = entityManager.addEntity({
    entityType: 'TASK',
    attributes: {
      name,
      createdBy: userId,
      assigned: [{ byUserId: userId, userId, addedAt: ServerTime.timestamp() }],
      followers: [{ userId }],
      projectId: inbox.id,
      notes: joinTexts(data),
      projectListPosition: listPositions.calculateNextTaskGroupListPosition(board),
      urgencyListPosition: listPositions.calculateNextTaskUrgencyListPosition(board),
      zones: {
        [userId]: {
          zone: ZONE,
          listPosition: listPositions.calculateNextTaskZoneListPosition(inZone),
        },
      },
    },
  }) as TaskModel
  Tracking.track('task create')
  Tracking.increment('#tasks created')
  Analytics.trackEvent('Task', 'Create')
  inbox.updateLocalLastUpdatedValues(entityManager)
  return task
}

/** Sends the shared files after the task; they become its attachments together. */
export function attachFiles(
  uploadManager: UploadManager,
  task: TaskModel,
  data: readonly ShareItem[],
): void {
  for (const item of data) {
    if (!item.name || !item.uri) continue
    const file: UploadFile = item
    uploadManager.queueEntityAttachmentUpload({ file, entityType: 'TASK', entityId: task.id })
  }
}
