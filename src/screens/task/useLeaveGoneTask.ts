import { useTranslation } from '../../i18n/useTranslation'
import { offerLeftTexts } from '../../ui/base/offerLeftTexts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useLeaveGone } from '../../ui/base/useLeaveGone'
import type { TaskPlace } from '../../ui/base/useTaskPlace'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { Toast } from '../../ui/widgets/Toast'

interface GoneTask {
  isGone: boolean
  /** Where the task was when it was last seen. */
  last: TaskPlace | null
  previousScreen: string | undefined
}

/**
 * Leaves the screen, once and with one message, when its task goes: it was deleted or moved out of
 * reach, or its whole board was. Screens that lie above it stay: the user may be writing there.
 */
export function useLeaveGoneTask(
  { isGone, last, previousScreen }: GoneTask,
  navigation: ScreenNavigation,
): void {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const projects = entityManager.getCollection('PROJECT')
  const leave = () => {
    if (last) offerLeftTexts(last.task, entityManager)
    const board = last?.project
    const isBoardGone = !!board && !projects.get(board.id)
    // The board's own screen lies under this one.
    if (isBoardGone && previousScreen === 'Project') navigation.reset([{ routeName: 'Home' }])
    else navigation.leave()
    if (isBoardGone) {
      Toast.show(t('The Task Board this task was in was deleted!'))
      return
    }
    const message = t(
      'You no longer have access to this task. It may have been deleted or your permission to access the task may have changed',
    )
    Toast.show(message, Toast.DURATION.LONG)
  }
  useLeaveGone(isGone, navigation, leave)
}
