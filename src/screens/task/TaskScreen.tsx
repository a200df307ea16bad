import { type ComponentType, useState } from 'react'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import type { IconName } from '../../ui/icons/BKIcons'
import { Page } from '../../ui/page/Page'
import { ThemeRegistry } from '../../ui/theme/ThemeRegistry'
import { Loader } from '../../ui/widgets/Loader'
import { Tabs } from '../../ui/widgets/Tabs'
import { TaskAttachmentsScreen } from './TaskAttachmentsScreen'
import { TaskCommentsScreen } from './TaskCommentsScreen'
import { TaskNotesScreen } from './TaskNotesScreen'
import { TaskSubtasksScreen } from './TaskSubtasksScreen'
import type { TaskTabProps } from './taskTabs'
import { useTaskRetrieval } from './useTaskRetrieval'

interface TaskTab {
  label: 'Notes' | 'Comment' | 'Attach' | 'List'
  icon: IconName
  View: ComponentType<TaskTabProps>
}

const tabs: readonly TaskTab[] = [
  { label: 'Notes', icon: 'editor_notes_tab', View: TaskNotesScreen },
  { label: 'Comment', icon: 'editor_comment_tab', View: TaskCommentsScreen },
  { label: 'Attach', icon: 'toolbar_attach', View: TaskAttachmentsScreen },
  { label: 'List', icon: 'checklist', View: TaskSubtasksScreen },
]

/** A task with its tabs. */
export function TaskScreen({ navigation, params: { taskId }, screenProps }: ScreenProps<'Task'>) {
  const { t } = useTranslation()
  const place = useTaskPlace(taskId)
  useTaskRetrieval(taskId, place !== null, navigation)
  const [active, setActive] = useState<string>('Notes')
  const shown = tabs.find(({ label }) => label === active)
  const colours = {
    useThemeBackground: true,
    theme: ThemeRegistry.DEFAULT,
    themeStyle: place?.themeStyle,
  }
  return (
    <Page
      title={place?.task.get('name') ?? ''}
      bar={{ leftAction: 'BACK', ...colours }}
      width="window"
      top={
        <Tabs
          {...colours}
          currentAction={active}
          actions={tabs.map(({ label, icon }) => ({
            key: label,
            label: t(label),
            icon,
            action: () => setActive(label),
          }))}
        />
      }
    >
      {!place && <Loader />}
      {place && shown && (
        <shown.View taskId={taskId} navigation={navigation} screenProps={screenProps} />
      )}
    </Page>
  )
}
