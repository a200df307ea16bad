import type { SharedScreenProps } from '../../shell/navigation/screenProps'
import type { ScreenNavigation } from '../../ui/kit/navigation'

/** What each tab of the task screen gets. */
export interface TaskTabProps {
  taskId: string
  navigation: ScreenNavigation
  screenProps: SharedScreenProps
}
