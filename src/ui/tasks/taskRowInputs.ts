import type { EntityManager } from '../../entities/EntityManager'
import type { AttachmentRecord, UserDate } from '../../models/attributeTypes'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type {
  Assignment,
  CoverImageRecord,
  Subtask,
  TaskImportance,
  TaskUrgency,
  TaskZone,
} from '../../models/tasks/taskAttributes'
import { type CategoryStyleOf, getCategoryStyle } from '../../models/tasks/taskCategory'
import { isDone } from '../../models/tasks/taskCompletion'
import { cutLine } from '../../text/lengths'

/** What a row or a card shows of a task: plain values, so that it can tell what has changed. */
export interface TaskRowInputs {
  task: TaskModel
  taskId: string
  projectId: string | null
  groupId: string | null
  groupStyle: GroupStyle
  taskCoverImage: CoverImageRecord | null
  taskImportance: TaskImportance
  taskUrgency: TaskUrgency
  taskName: string
  taskNotes: string
  taskStartAt: UserDate | null
  taskDueAt: UserDate | null
  /** Archived tasks count as completed. */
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

export function getTaskRowInputs(
  task: TaskModel,
  entityManager: EntityManager,
  styleOf: CategoryStyleOf = 'outermost',
): TaskRowInputs {
  const userId = entityManager.user?.id
  return {
    task,
    taskId: task.id,
    projectId: task.get('projectId'),
    groupId: task.get('groupId'),
    groupStyle: getCategoryStyle(task, entityManager, styleOf),
    taskCoverImage: task.get('coverImage'),
    taskImportance: task.get('importance'),
    taskUrgency: task.get('urgency'),
    taskName: task.get('name'),
    taskNotes: cutLine(task.get('notes')),
    taskStartAt: task.get('startAt'),
    taskDueAt: task.get('dueAt'),
    taskIsCompleted: isDone(task),
    taskIsOnHold: task.isOnHold(),
    taskAttachments: task.get('attachments'),
    taskSubtasks: task.get('subtasks'),
    taskCompletedSubtask: task.getCompletedSubtask(),
    taskTags: task.get('tags'),
    taskPercentComplete: task.get('percentComplete'),
    taskAssigned: task.get('assigned'),
    taskZone: (userId && task.getZones(userId)?.zone) || null,
  }
}
