import { useEffect, useReducer } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { Navigation } from '../../ui/kit/navigation'

/**
 * Asks the service for a task that the device doesn't hold, such as one behind a link. Who can't have
 * it is told so, and led back.
 */
export function useTaskRetrieval(taskId: string, isHeld: boolean, { goBack }: Navigation): void {
  const entityManager = useEntityManager()
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  useEffect(() => {
    if (isHeld) return
    const request = entityManager.retrieveEntity({
      type: 'TASK',
      id: taskId,
      force: true,
      success: redraw,
      error: () =>
        showAlert({
          title: i18n.t('Not Found'),
          message: i18n.t(
            'The requested task could not be retrieved. It may have been deleted or your permission to access the task may have changed',
          ),
          buttons: [{ text: i18n.t('OK'), onPress: goBack }],
        }),
    })
    return () => request?.abort()
  }, [entityManager, taskId, isHeld, goBack])
}
