import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { SharedScreenProps } from '../../../shell/navigation/screenProps'
import type { ScreenNavigation } from '../../../ui/kit/navigation'

/** What each tab of a branch's page gets. The models stay the same; the tabs follow what they show. */
export interface BranchTabProps {
  item: PaperItemModel
  paper: PaperModel
  navigation: ScreenNavigation
  screenProps: SharedScreenProps
  /** Whether it is the tab that is shown. */
  isActive: boolean
}
