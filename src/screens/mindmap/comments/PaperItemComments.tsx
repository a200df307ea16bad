import type { BranchTabProps } from '../branch/branchTabs'

export const PaperItemComments = (_props: BranchTabProps) => null
