import { isFailure } from '../../api/isFailure'
import { i18n } from '../../i18n/i18n'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { type Load, useLoad } from '../../ui/kit/useLoad'

/**
 * Asks the service for a task that the device doesn't hold, such as one behind a link, and for one that
 * is out of date. Who can't have it is told so, and led back.
 */
export function useTaskRetrieval(
  taskId: string,
  held: TaskModel | undefined,
  navigation: Pick<ScreenNavigation, 'leave'>,
): Load {
  const entityManager = useEntityManager()
  const isStale = useEntityValue(held, 'change:dirty', () => held?.get('dirty') === true)
  const isHeld = held !== undefined && !isStale
  const load = async (signal: AbortSignal) => {
    try {
      await entityManager.retrieveEntityAsync({ type: 'TASK', id: taskId, signal })
    } catch (answer) {
      if (!isFailure(answer) && !signal.aborted) tellGone(navigation)
      throw answer
    }
  }
  // A task that comes otherwise ends the load, and one that is out of date later begins another.
  return useLoad(load, { isHeld: () => isHeld, choice: isHeld ? 'held' : 'missing' })
}

function tellGone(navigation: Pick<ScreenNavigation, 'leave'>): void {
  showAlert({
    title: i18n.t('Not Found'),
    message: i18n.t(
      'The requested task could not be retrieved. It may have been deleted or your permission to access the task may have changed',
    ),
    buttons: [{ text: i18n.t('OK'), onPress: () => navigation.leave() }],
  })
}
