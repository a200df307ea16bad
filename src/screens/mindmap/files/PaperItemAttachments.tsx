import type { BranchTabProps } from '../branch/branchTabs'

export const PaperItemAttachments = (_props: BranchTabProps) => null
