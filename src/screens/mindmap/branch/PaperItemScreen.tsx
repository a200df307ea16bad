import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useLeaveGone } from '../../../ui/base/useLeaveGone'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { BranchPage } from './BranchPage'
import { useBranch } from './useBranch'

/** The page of a branch, a central idea or a category of a mind map. */
export function PaperItemScreen(props: ScreenProps<'PaperItem'>) {
  const { navigation, params } = props
  const { place, isGone, isLoading, retry } = useBranch(params.paperItemId)
  useLeaveGone(isGone, navigation, () => navigation.leave())
  if (place) return <BranchPage {...props} {...place} isLoading={isLoading} />
  return <MissingPlace isLoading={isLoading} onRetry={retry} />
}
