import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import { useReactionPicker } from '../../ui/emoji/useReactionPicker'
import { TaskFeedList } from '../../ui/feed/TaskFeedList'
import { Page } from '../../ui/page/Page'
import { ThemeRegistry } from '../../ui/theme/ThemeRegistry'

/** All that has ever happened to a task. */
export function TaskHistoryScreen({
  navigation,
  params: { taskId },
  screenProps,
}: ScreenProps<'TaskHistory'>) {
  const { t } = useTranslation()
  const themeStyle = useTaskPlace(taskId)?.themeStyle
  const { onAddReactionPress, reactionPicker } = useReactionPicker()
  return (
    <Page
      title={t('Full task history')}
      bar={{
        leftAction: 'BACK',
        useThemeBackground: true,
        theme: ThemeRegistry.DEFAULT,
        themeStyle,
      }}
      isFlat
      width="window"
    >
      <TaskFeedList
        taskId={taskId}
        taskFeedFilter="all"
        uploadManager={screenProps.uploadManager}
        navigation={navigation}
        onAddReactionPress={onAddReactionPress}
      />
      {reactionPicker}
    </Page>
  )
}
