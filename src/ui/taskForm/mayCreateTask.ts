import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { updateUserSetting } from '../../models/people/userSettings'
import { appNavigation } from '../kit/screen/navigation'
import { hasBoardRight, mayEditBoard } from '../rights/boardRights'

/** Whether the user may make tasks there. The service hasn't seen a board without permissions yet. */
const takesTasks = (board: ProjectModel): boolean =>
  !board.get('permissions') || hasBoardRight(board, 'task/create')

const findBoard = (projectId: string | null | undefined, entityManager: EntityManager) =>
  entityManager.getCollection('PROJECT').get(projectId)

/** A board that would refuse the next new task isn't proposed for it. */
export function proposeBoard(projectId: string | null, entityManager: EntityManager): void {
  const board = findBoard(projectId, entityManager)
  if (board && !takesTasks(board)) return
  if (projectId === entityManager.user?.getSetting('preSelectedProject')) return
  updateUserSetting('preSelectedProject', projectId, entityManager)
}

/** Asked before a form closes: what the service would refuse stays there, and an alert says why. */
export function mayCreateTask(
  projectId: string | null | undefined,
  t: Translate,
  entityManager: EntityManager,
): boolean {
  const board = findBoard(projectId, entityManager)
  if (!board || takesTasks(board)) return true
  return mayEditBoard(board, 'task/create', { entityManager, navigation: appNavigation, t })
}
