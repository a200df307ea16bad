import { Permissions } from '../../../entities/Permissions'
import { useTranslation } from '../../../i18n/useTranslation'
import { checkPermissions } from '../../../ui/base/checkPermissions'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import type { HeldRight } from '../../../ui/base/useTaskRight'
import type { SectionProps } from '../info/sectionProps'

/** Whether the user may have reminders of a task, which is a right beside those to the task itself. */
export function useReminderRight(
  { task, project, navigation }: SectionProps,
  right: 'create' | 'update',
): HeldRight {
  const { t } = useTranslation()
  const userId = useEntityManager().user?.id ?? ''
  const permission = `reminder/${right}`
  const isGranted = useEntityValue(project ?? task, 'change:permissions', () =>
    Permissions.hasTaskPermission(permission, task, project, userId),
  )
  const check = { t, type: 'TASK_PERMISSION', permission, task, project } as const
  const ask = () =>
    checkPermissions(
      { ...check, projectId: project?.id },
      { userId, getNavigation: () => navigation },
    )
  return { isGranted, ask }
}
