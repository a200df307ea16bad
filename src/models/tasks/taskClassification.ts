import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { listPositions } from './order/listPositions'
import type { TaskModel } from './TaskModel'
import type { TaskAttributes, TaskImportance, TaskSize, TaskUrgency } from './taskAttributes'
import { changeTask } from './taskBoard'

export function updateImportance(
  task: TaskModel,
  entityManager: EntityManager,
  importance: TaskImportance,
): void {
  if (importance === task.get('importance')) return
  changeTask(
    task,
    new PatchBuilder<TaskAttributes>().update('importance', importance),
    entityManager,
  )
}

export function updateSize(task: TaskModel, entityManager: EntityManager, size: TaskSize): void {
  if (size === task.get('size')) return
  changeTask(task, new PatchBuilder<TaskAttributes>().update('size', size), entityManager)
}

/**
 * On a board the task goes to the end of its new urgency column. Where the board's tasks aren't here, the
 * service finds that place.
 */
export function updateUrgency(
  task: TaskModel,
  entityManager: EntityManager,
  urgency: TaskUrgency,
): void {
  if (urgency === task.get('urgency')) return
  const builder = new PatchBuilder<TaskAttributes>().update('urgency', urgency)
  const projectId = task.get('projectId')
  if (projectId) {
    const options = { projectId, ignoreTaskId: task.id, entityManager }
    const position = listPositions.calculateNextTaskUrgencyListPosition(options)
    builder.update('urgencyListPosition', position)
  }
  changeTask(task, builder, entityManager)
}

/** Whether the card shows only the picture. */
export function updateHideTaskName(
  task: TaskModel,
  entityManager: EntityManager,
  hideTaskName: boolean,
): void {
  const coverImage = task.get('coverImage')
  if (!coverImage || !task.hasCoverImage()) return
  const { largeUrl, smallUrl, attachmentId } = coverImage
  const value = { largeUrl, smallUrl, attachmentId, hideTaskName }
  changeTask(task, new PatchBuilder<TaskAttributes>().update('coverImage', value), entityManager)
}
