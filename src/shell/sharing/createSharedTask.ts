import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { createTask } from '../../models/tasks/createTask'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { ShareItem } from '../../platform/incomingShares'
import type { UploadFile } from '../../ui/upload/types'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { joinTexts } from './shareText'

/** The task lies in the user's inbox and among what they do now, last in each order. */
export const createSharedTask = (
  inbox: ProjectModel,
  { name, data }: { name: string; data: readonly ShareItem[] },
  entityManager: EntityManager,
): TaskModel =>
  createTask({ taskName: name, projectId: inbox.id }, entityManager, {
    zone: 'NOW',
    isAlwaysMine: true,
    notes: joinTexts(data),
  })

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
