import { Permissions } from '../../../entities/Permissions'
import { useTranslation } from '../../../i18n/useTranslation'
import { checkPermissions } from '../../../ui/base/checkPermissions'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import type { HeldRight } from '../../../ui/base/useTaskRight'
import type { SectionProps } from '../info/sectionProps'

/** Of a task without a board, the names of its rights begin with this one. */
const taskPrefix = 'task'

/** Whether the user may have themself reminded of the dates of a task. */
export function useReminderRight(
  { task, project, navigation }: SectionProps,
  deed: 'create' | 'update' | 'update/deleted',
): HeldRight {
  const { t } = useTranslation()
  const userId = useEntityManager().user?.id ?? ''
  const permission = `dateReminder/${deed}`
  const isGranted = useEntityValue(project ?? task, 'change:permissions', () =>
    Permissions.hasTaskPermission(permission, task, project, userId, taskPrefix),
  )
  const ask = () =>
    checkPermissions(
      {
        t,
        type: 'TASK_PERMISSION',
        permission,
        task,
        project,
        projectId: project?.id,
        taskPrefix,
      },
      { userId, getNavigation: () => navigation },
    )
  return { isGranted, ask }
}
