import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import { appNavigation } from '../kit/screen/navigation'
import { mayEditBoard } from '../rights/boardRights'

/** Asked before a form closes: what the service would refuse stays there, and an alert says why. */
export function mayCreateTask(
  projectId: string | null | undefined,
  t: Translate,
  entityManager: EntityManager,
): boolean {
  const board = entityManager.getCollection('PROJECT').get(projectId)
  // The service hasn't seen a board that is as new as that.
  if (!board?.get('permissions')) return true
  return mayEditBoard(board, 'task/create', { entityManager, navigation: appNavigation, t })
}
