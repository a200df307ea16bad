import type { EntityManager } from '../../entities/EntityManager'
import type { AttachmentRecord, UserDate } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/GroupModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type {
  Assignment,
  Subtask,
  TaskCoverImage,
  TaskImportance,
  TaskUrgency,
  TaskZone,
} from '../../models/tasks/taskAttributes'

/** What a row or a card shows of a task: plain values, so that it can tell what has changed. */
export interface TaskRowInputs {
  task: TaskModel
  taskId: string
  projectId: string | null
  groupId: string | null
  groupStyle: GroupStyle
  taskCoverImage: TaskCoverImage | null
  taskImportance: TaskImportance
  taskUrgency: TaskUrgency
  taskName: string
  taskNotes: string
  taskStartAt: UserDate | null
  taskDueAt: UserDate | null
  taskIsCompleted: boolean
  taskIsOnHold: boolean
  taskAttachments: readonly AttachmentRecord[]
  taskSubtasks: readonly Subtask[]
  taskCompletedSubtask: readonly Subtask[]
  taskTags: readonly string[]
  taskPercentComplete: number
  taskAssigned: readonly Assignment[]
  /** That of the signed-in user. */
  taskZone: TaskZone | null
}

/** Whose colours a task takes: those of its outermost category, or of its own. */
export type CategoryStyleOf = 'outermost' | 'own'

export function getTaskRowInputs(
  _task: TaskModel,
  _entityManager: EntityManager,
  _styleOf: CategoryStyleOf = 'outermost',
): TaskRowInputs {
  throw new Error('to be written')
}
