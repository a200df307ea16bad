import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { checkPermissions } from '../base/checkPermissions'
import { getNavigation } from '../kit/navigation'

/** Asked before a form closes: what the service would refuse stays there, and an alert says why. */
export function mayCreateTask(
  entityManager: EntityManager,
  projectId: string | null | undefined,
  t: Translate,
): boolean {
  const permissions = entityManager.getCollection('PROJECT').get(projectId)?.get('permissions')
  // The service hasn't seen a board that is as new as that.
  if (!permissions) return true
  return checkPermissions(
    { t, permission: 'project/task/create', permissions, projectId },
    { userId: entityManager.user?.id ?? '', getNavigation },
  )
}
