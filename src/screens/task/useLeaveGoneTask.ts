import { useRef } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useLastHeld } from '../../ui/base/useLastHeld'
import { useLeaveGone } from '../../ui/base/useLeaveGone'
import type { TaskPlace } from '../../ui/base/useTaskPlace'
import { wasDeleted } from '../../ui/documents/details/wasDeleted'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { Toast } from '../../ui/widgets/Toast'
import { offerLeftTexts } from '../../ui/words/offerLeftTexts'

/**
 * Leaves the screen, once and with one message, when its task goes: it was deleted or moved out of
 * reach, or its whole board was. Screens that lie above it stay: the user may be writing there.
 */
export function useLeaveGoneTask(
  held: TaskPlace | null,
  previousScreen: string | undefined,
  navigation: ScreenNavigation,
): void {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const last = useLastHeld(held)
  const board = useGoneBoard(held)
  const leave = () => {
    // Also where a mind map goes on showing the task: without the board, most can only read it there.
    if (last) offerLeftTexts(last.task, entityManager)
    // The board's own screen lies under this one.
    if (board && previousScreen === 'Project') navigation.reset([{ routeName: 'Home' }])
    else navigation.leave()
    if (board) {
      const isDeleted = wasDeleted(board, entityManager.user)
      Toast.show(
        isDeleted
          ? t('The Task Board this task was in was deleted!')
          : t('You no longer have access to this Task Board'),
      )
      return
    }
    const message = t(
      'You no longer have access to this task. It may have been deleted or your permission to access the task may have changed',
    )
    Toast.show(message, Toast.DURATION.LONG)
  }
  useLeaveGone(board !== null || (last !== null && !held), navigation, leave)
}

/** The board that has gone with the task on it. A task that a mind map shows outlives it, and then has none. */
function useGoneBoard(held: TaskPlace | null): ProjectModel | null {
  const projects = useEntityManager().getCollection('PROJECT')
  const last = useRef<ProjectModel | null>(null)
  const isGone = last.current !== null && !projects.get(last.current.id)
  // The task may have left a board that is still there.
  if (held && (held.project || !isGone)) last.current = held.project
  return isGone && !held?.project ? last.current : null
}
