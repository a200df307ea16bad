import { ServerTime } from '../../basics/serverTime'
import { Analytics } from '../../entities/Analytics'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Tracking } from '../../entities/Tracking'
import { newId } from '../../platform/random'
import { listPositions } from './order/listPositions'
import type { TaskModel } from './TaskModel'
import type { Subtask, TaskAttributes } from './taskAttributes'
import { changeTask, getBoard } from './taskBoard'

// What users do with a task's checklist. Moving an item is among the `taskMoves`.

type Patches = PatchBuilder<TaskAttributes>

function save(
  task: TaskModel,
  action: string,
  build: (patches: Patches) => Patches,
  entityManager: EntityManager,
): void {
  changeTask(task, build(new PatchBuilder<TaskAttributes>()), entityManager)
  const isOnTemplate = getBoard(task, entityManager)?.get('type') === 'TEMPLATE'
  if (isOnTemplate) Analytics.trackEvent('Templates', `Task - Checklist Item - ${action}`)
  else Analytics.trackEvent('Task', `Checklist Item - ${action}`)
}

/** Adds an item at the end. */
export function addSubtask(task: TaskModel, name: string, entityManager: EntityManager): void {
  const subtask: Subtask = {
    _id: newId(),
    addedBy: entityManager.user?.id ?? '',
    addedAt: ServerTime.timestamp(),
    name,
    status: 'NOT_STARTED',
    listPosition: listPositions.calculateNextSubtaskListPosition({
      taskId: task.id,
      entityManager,
    }),
  }
  save(task, 'Add', (patches) => patches.add('subtasks', subtask), entityManager)
  Tracking.track('subtask created')
  Tracking.increment('#subtasks created')
}

export function updateSubtaskStatus(
  task: TaskModel,
  subtaskId: string,
  status: Subtask['status'],
  entityManager: EntityManager,
): void {
  const isCompleted = status === 'COMPLETED'
  save(
    task,
    isCompleted ? 'Complete' : 'Uncomplete',
    (patches) => patches.updateByObject('subtasks', { _id: subtaskId }, 'status', status),
    entityManager,
  )
  if (!isCompleted) return
  Tracking.track('subtask completed')
  Tracking.increment('#subtasks completed')
}

export function renameSubtask(
  task: TaskModel,
  subtaskId: string,
  name: string,
  entityManager: EntityManager,
): void {
  save(
    task,
    'Edit Name',
    (patches) => patches.updateByObject('subtasks', { _id: subtaskId }, 'name', name),
    entityManager,
  )
}

export function removeSubtask(
  task: TaskModel,
  subtaskId: string,
  entityManager: EntityManager,
): void {
  save(
    task,
    'Delete',
    (patches) => patches.removeByObject('subtasks', { _id: subtaskId }),
    entityManager,
  )
}
