import { useRef } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useLeaveGone } from '../../ui/base/useLeaveGone'
import { FRAME, useTaskPlace } from '../../ui/base/useTaskPlace'
import { TaskFeedList } from '../../ui/feed/TaskFeedList'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { getTaskBarColours } from './taskBar'

/** All that has ever happened to a task. */
export function TaskHistoryScreen({
  navigation,
  params: { taskId },
  screenProps,
}: ScreenProps<'TaskHistory'>) {
  const { t } = useTranslation()
  const place = useTaskPlace(taskId, FRAME)
  const wasHeld = useRef(false)
  if (place) wasHeld.current = true
  // The task's own screen, under this one, tells why.
  useLeaveGone(!place && wasHeld.current, navigation, () => navigation.leave())
  return (
    <ScreenPage
      title={t('Full task history')}
      bar={{ leftAction: 'BACK', ...getTaskBarColours(place) }}
      isFlat
      width="window"
    >
      <TaskFeedList
        taskId={taskId}
        taskFeedFilter="all"
        uploadManager={screenProps.uploadManager}
        navigation={navigation}
      />
    </ScreenPage>
  )
}
