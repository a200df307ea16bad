import { type ReactNode, useCallback, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import { moveToCategory } from '../../models/tasks/taskMoves'
import { showAlert } from '../../platform/alerts'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { appNavigation } from '../../ui/kit/screen/navigation'
import { mayEditTask } from '../../ui/rights/taskRights'
import { TaskModal, type TaskModalValues } from '../../ui/taskForm/TaskModal'
import type { NotificationRowProps } from './notificationRow'

type AskForBoard = NotificationRowProps['setMoveTaskActiveNotification']

interface InboxMove {
  setMoveTaskActiveNotification: AskForBoard
  /** To be drawn by the screen. */
  moveDialog: ReactNode
}

/** Lets the user choose where a task in the inbox goes. */
export function useInboxMove(): InboxMove {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [active, setActive] = useState<Parameters<AskForBoard> | null>(null)
  const setMoveTaskActiveNotification = useCallback<AskForBoard>((...asked) => setActive(asked), [])
  const findTask = () => entityManager.getCollection('TASK').get(active?.[0].get('data').taskId)
  const onPressConfirmMoveTask = (place: TaskModalValues) => {
    const task = findTask()
    if (task) {
      // The task may lie on somebody's board by now.
      const surroundings = { entityManager, navigation: appNavigation, t }
      if (!mayEditTask(task, 'update/projectId', surroundings)) return
      moveToCategory(task, place, entityManager)
      active?.[1]()
      return
    }
    showAlert({
      title: t('Sorry'),
      message: t(
        'You no longer have access to this task. It may have been deleted or your permission to access the task may have changed.',
      ),
      buttons: [{ text: t('OK') }],
    })
  }
  return {
    setMoveTaskActiveNotification,
    moveDialog: (
      <TaskModal
        viewType="MOVE_TASK_FROM_INBOX"
        placedTask={findTask()?.get('name')}
        isVisible={active !== null}
        withKeyboardShift
        onSaveChanges={onPressConfirmMoveTask}
        onCloseModal={() => setActive(null)}
      />
    ),
  }
}
