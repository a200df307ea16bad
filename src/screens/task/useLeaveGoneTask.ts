import { useEffect } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { TaskPlace } from '../../ui/base/useTaskPlace'
import type { ScreenNavigation } from '../../ui/kit/navigation'
import { Toast } from '../../ui/widgets/Toast'

interface GoneTask {
  isGone: boolean
  /** Where the task was when it was last seen. */
  last: TaskPlace | null
  previousScreen: string | undefined
}

/**
 * Leaves the screen, once and with one message, when its task goes: it was deleted or moved out of
 * reach, or its whole board was.
 */
export function useLeaveGoneTask(
  { isGone, last, previousScreen }: GoneTask,
  navigation: ScreenNavigation,
): void {
  const { t } = useTranslation()
  const projects = useEntityManager().getCollection('PROJECT')
  const leave = () => {
    navigation.leave()
    const message = t(
      'You no longer have access to this task. It may have been deleted or your permission to access the task may have changed',
    )
    Toast.show(message, Toast.DURATION.LONG)
  }
  const leaveBoard = () => {
    // The board's own screen lies under this one.
    if (previousScreen === 'Project') navigation.reset([{ routeName: 'Home' }])
    else navigation.leave()
    Toast.show(t('The Task Board this task was in was deleted!'))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the task goes
  useEffect(() => {
    if (!isGone) return
    const board = last?.project
    if (!board || projects.get(board.id)) leave()
    // Who is about to lose the screen on top as well is told there.
    else if (!navigation.isFocused()) return navigation.onFocus(leaveBoard)
    else leaveBoard()
  }, [isGone])
}
