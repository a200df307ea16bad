import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import type { Navigation } from '../kit/screen/navigation'
import { hasTaskRight, mayEditTask, type TaskRight } from './taskRights'

interface EditedTask {
  task: TaskModel
  project: ProjectModel | null
  navigation: Pick<Navigation, 'navigate'>
}

export interface HeldRight {
  /** Follows the rights, for controls that look different without it. */
  isGranted: boolean
  /** Asked before each action: true when the user may do it, else an alert says why not. */
  ask: () => boolean
}

/** Whether the user may change something about a task. */
export function useTaskRight(
  { task, project, navigation }: EditedTask,
  right: TaskRight,
): HeldRight {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isGranted = useEntityValue(project ?? task, 'change:permissions', () =>
    hasTaskRight(task, right, entityManager),
  )
  return { isGranted, ask: () => mayEditTask(task, right, { entityManager, navigation, t }) }
}
