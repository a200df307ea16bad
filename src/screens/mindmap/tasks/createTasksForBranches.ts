import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { createTaskForBranch } from './createTaskForBranch'
import type { TaskChoices } from './taskChoices'

interface Surroundings {
  entityManager: EntityManager
  t: Translate
  /** How far up the message stands, where something lies at the bottom of the screen. */
  offset?: number
}

/** Makes a task of each branch, alike but for their names, and tells how many. */
export function createTasksForBranches(
  branches: readonly PaperItemModel[],
  choices: TaskChoices,
  { entityManager, t, offset }: Surroundings,
): void {
  for (const branch of branches) createTaskForBranch(branch, choices, entityManager)
  const text = t('{{count}} task created', { count: branches.length })
  showSnackbar({ text, duration: 1000, offset })
}
