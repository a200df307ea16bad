import type { RouteParams } from '../../../app/routes/routeParams'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { SharedScreenProps } from '../../../shell/navigation/screenProps'
import type { IconName } from '../../../ui/icons/BKIcons'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'

/** What each tab of a branch's page gets. The models stay the same; the tabs follow what they show. */
export interface BranchTabProps {
  item: PaperItemModel
  paper: PaperModel
  navigation: ScreenNavigation
  screenProps: SharedScreenProps
  /** Whether it is the tab that is shown. */
  isActive: boolean
  /** Whether the user has come to write the branch's name. */
  isRenaming?: boolean
}

export type BranchTabKey = 'STYLE' | 'NOTES' | 'ATTACHMENTS' | 'TASKS' | 'COMMENTS' | 'MORE'

interface BranchTab {
  key: BranchTabKey
  icon: IconName
  /** For screen readers. */
  title: 'Style' | 'Notes' | 'Attachments' | 'Tasks' | 'Comments' | 'More'
}

export const branchTabs: readonly BranchTab[] = [
  { key: 'STYLE', icon: 'editor_style_tab', title: 'Style' },
  { key: 'NOTES', icon: 'editor_notes_tab', title: 'Notes' },
  { key: 'ATTACHMENTS', icon: 'editor_attachments_tab', title: 'Attachments' },
  { key: 'TASKS', icon: 'editor_tasks_tab', title: 'Tasks' },
  { key: 'COMMENTS', icon: 'editor_comment_tab', title: 'Comments' },
  { key: 'MORE', icon: 'editor_more_tab', title: 'More' },
]

/** The tab that a way to the page asks for. Links of the web app name comments by another word. */
export function readTab({ tab, showComments }: RouteParams['PaperItem']): BranchTabKey | null {
  if (!tab) return String(showComments) === 'true' ? 'COMMENTS' : null
  const name = tab === 'COMMENT' ? 'COMMENTS' : tab
  return branchTabs.find(({ key }) => key === name)?.key ?? null
}
