import type { BranchTabProps } from '../branch/branchTabs'

export const PaperItemNotes = (_props: BranchTabProps) => null
