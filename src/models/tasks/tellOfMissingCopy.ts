import type { EntityManager } from '../../entities/EntityManager'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'

/**
 * The service has refused to copy a task: somebody has deleted the board or the task before it heard of the copy, or
 * has closed it to the user.
 */
export function tellOfMissingCopy(taskId: unknown, entityManager: EntityManager): void {
  const message = entityManager.getCollection('TASK').get(taskId as string)
    ? i18n.t(
        'The requested Task Board could not be retrieved. It may have been deleted or your permission to access the Task Board may have changed.',
      )
    : i18n.t(
        'The requested task could not be retrieved. It may have been deleted or your permission to access the task may have changed',
      )
  showAlert({ title: i18n.t('Duplicate Task'), message, buttons: [{ text: i18n.t('OK') }] })
}
