import { useEffect, useRef, useState } from 'react'
import { isFailure } from '../../api/isFailure'
import { i18n } from '../../i18n/i18n'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import type { ScreenNavigation } from '../../ui/kit/navigation'
import { useWhenOnline } from '../../ui/kit/useWhenOnline'
import type { PlaceLoad } from '../../ui/page/usePlaceLoad'

/**
 * Asks the service for a task that the device doesn't hold, such as one behind a link, and for one that
 * is out of date. Who can't have it is told so, and led back. Once no answer came, gives what asks again.
 */
export function useTaskRetrieval(
  taskId: string,
  held: TaskModel | undefined,
  navigation: Pick<ScreenNavigation, 'leave'>,
): PlaceLoad | null {
  const entityManager = useEntityManager()
  const [isUnanswered, setIsUnanswered] = useState(false)
  const hasFailed = useRef(false)
  if (isUnanswered) hasFailed.current = true
  // One that is shown, but out of date, has no button to ask again.
  const onRetry = () => setIsUnanswered(false)
  useWhenOnline(onRetry)
  const isStale = useEntityValue(held, 'change:dirty', () => held?.get('dirty') === true)
  const isNeeded = (!held || isStale) && !isUnanswered
  useEffect(() => {
    if (!isNeeded) return
    const request = entityManager.retrieveEntity({
      type: 'TASK',
      id: taskId,
      // The store tells that the task has come.
      success() {},
      error(answer) {
        if (isFailure(answer)) {
          setIsUnanswered(true)
          return
        }
        showAlert({
          title: i18n.t('Not Found'),
          message: i18n.t(
            'The requested task could not be retrieved. It may have been deleted or your permission to access the task may have changed',
          ),
          buttons: [{ text: i18n.t('OK'), onPress: () => navigation.leave() }],
        })
      },
    })
    return () => request?.abort()
  }, [entityManager, taskId, isNeeded, navigation])
  return hasFailed.current ? { isLoading: !isUnanswered, hasFailed: true, onRetry } : null
}
