import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { checkPermissions } from '../../ui/base/checkPermissions'
import type { Navigation } from '../../ui/kit/navigation'

interface Surroundings {
  entityManager: EntityManager
  navigation: Navigation
  t: Translate
}

/** Completes the task, or archives it at once where the user wants that; a completed one reopens. */
export function toggleCompletion(
  task: TaskModel,
  { entityManager, navigation, t }: Surroundings,
): void {
  const { user } = entityManager
  const project = entityManager.getCollection('PROJECT').get(task.get('projectId'))
  const isAllowed = checkPermissions(
    {
      t,
      type: 'TASK_PERMISSION',
      permission: 'task/update/status',
      task,
      project,
      projectId: project?.id,
    },
    { userId: user?.id ?? '', getNavigation: () => navigation },
  )
  if (!isAllowed) return
  const done = user?.getSetting('autoArchiveTasks') === true ? 'ARCHIVED' : 'COMPLETED'
  task.updateStatus(entityManager, task.isCompleted() ? 'NOT_STARTED' : done)
}
