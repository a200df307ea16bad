import type { Section } from './page/Gallery'
import { BranchList } from './sortable/BranchList'

export const sections: Section[] = [{ title: 'Branches', Example: BranchList, isAlone: true }]
