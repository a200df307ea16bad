import type { SharedScreenProps } from '../../shell/navigation/screenProps'
import type { IconName } from '../../ui/icons/BKIcons'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'

/** What each tab of the task screen gets. */
export interface TaskTabProps {
  taskId: string
  navigation: ScreenNavigation
  screenProps: SharedScreenProps
  /** Opens the dialog that adds people to the task's board. */
  onPressAddMembersToProject: () => void
}

export type TaskTabKey = 'INFO' | 'NOTES' | 'COMMENTS' | 'ATTACHMENTS' | 'LIST'

interface TaskTab {
  key: TaskTabKey
  title: 'Info' | 'Notes' | 'Comment' | 'Attach' | 'List'
  icon: IconName
  /** Templates have no such tab. */
  isOfWork?: boolean
}

const tabs: readonly TaskTab[] = [
  { key: 'INFO', title: 'Info', icon: 'info' },
  { key: 'NOTES', title: 'Notes', icon: 'editor_notes_tab' },
  { key: 'COMMENTS', title: 'Comment', icon: 'editor_comment_tab', isOfWork: true },
  { key: 'ATTACHMENTS', title: 'Attach', icon: 'toolbar_attach', isOfWork: true },
  { key: 'LIST', title: 'List', icon: 'checklist' },
]

const templateTabs = tabs.filter(({ isOfWork }) => !isOfWork)

export const getTaskTabs = (isTemplate: boolean): readonly TaskTab[] =>
  isTemplate ? templateTabs : tabs
