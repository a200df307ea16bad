import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { showAlert } from '../../platform/alerts'
import type { Navigation } from '../kit/navigation'
import { External } from '../markup/External'

/** What the actions on a file find around it. */
export interface FileSurroundings {
  entityManager: EntityManager
  navigation: Navigation | null
  t: Translate
}

/** Asks the service where a file of a task is to be had right now, and opens it there. */
export function openAttachment(
  task: TaskModel,
  attachmentId: string,
  { entityManager, navigation, t }: FileSurroundings,
): void {
  entityManager.getAPI().getDownloadLocation('TASK', task.id, attachmentId, ({ status, body }) => {
    const { url } = (body ?? {}) as { url?: unknown }
    // Behind an attachment may be any address that somebody has written.
    if (status === 200 && typeof url === 'string' && /^https?:\/\//i.test(url)) {
      External.openBrowser({ type: 'THIRD_PARTY', path: url, navigation, entityManager })
      return
    }
    showAlert({
      title: t('Could not open attachment'),
      message: t('Please check your internet connection and try again.'),
      buttons: [{ text: t('OK') }],
    })
  })
}
