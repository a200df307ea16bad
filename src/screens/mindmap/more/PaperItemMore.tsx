import type { BranchTabProps } from '../branch/branchTabs'

export const PaperItemMore = (_props: BranchTabProps) => null
