import { ServerTime } from '../../../basics/serverTime'
import type { EntityManager } from '../../../entities/EntityManager'
import { i18n } from '../../../i18n/i18n'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { createTask } from '../../../models/tasks/createTask'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { TaskChoices } from './taskChoices'

/** What a task gets that is made of a branch. */
export interface NewTaskChoices extends TaskChoices {
  /** The branch's text in one line, unless another one is given. */
  name?: string
}

/** Branches that are only a picture have no words. */
const getTaskName = (branch: PaperItemModel): string =>
  branch.getText().replaceAll('\n', ' ').trim() || i18n.t('New Node')

/** Makes a task that the branch then links to. */
export function createTaskForBranch(
  branch: PaperItemModel,
  { name, assignmentUserId, zone, projectId, groupId }: NewTaskChoices,
  entityManager: EntityManager,
): TaskModel {
  const userId = entityManager.user?.id ?? ''
  const assigned = assignmentUserId
    ? [{ userId: assignmentUserId, byUserId: userId, addedAt: ServerTime.timestamp() }]
    : []
  const task = createTask(
    {
      taskName: name ?? getTaskName(branch),
      projectId,
      groupId,
      assignments: assigned,
    },
    entityManager,
    {
      zone: zone ?? undefined,
      followers: assigned.map((each) => ({ userId: each.userId })),
    },
  )
  branch.addTask(entityManager, task.id)
  return task
}
