import type { BranchTabProps } from '../branch/branchTabs'

export const PaperItemStyle = (_props: BranchTabProps) => null
