import type { Translate } from '../../i18n/lookup'
import { showAlert } from '../../platform/alerts'
import { getNavigation } from '../kit/screen/navigation'

/** For users who want a new task, or something else that needs a board, but have none. */
export function askForBoard(
  t: Translate,
  message = t('You need to create a Task Board to be able to create a task'),
): void {
  const create = () => getNavigation()?.navigate({ routeName: 'NewProject', key: 'NewProject' })
  showAlert({
    title: t('No Active Task Boards'),
    message,
    buttons: [
      { text: t('CANCEL'), style: 'cancel' },
      { text: t('CREATE TASK BOARD'), onPress: create },
    ],
  })
}
