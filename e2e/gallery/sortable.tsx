/*
 * Pairs the titles of the drag and sort examples with their components. All six are marked
 * `isAlone`, and `Board` also lends its row and header drawing to `NarrowColumns`, so a change
 * there shows in two sections.
 */
import type { Section } from './page/Gallery'
import { Board } from './sortable/Board'
import { BranchList } from './sortable/BranchList'
import { Checklist } from './sortable/Checklist'
import { NarrowColumns } from './sortable/NarrowColumns'
import { Pages } from './sortable/Pages'
import { SharedColumns } from './sortable/SharedColumns'

export const sections: Section[] = [
  { title: 'Branches', Example: BranchList, isAlone: true },
  { title: 'Columns', Example: Board, isAlone: true },
  { title: 'Narrow columns', Example: NarrowColumns, isAlone: true },
  { title: 'Shared columns', Example: SharedColumns, isAlone: true },
  { title: 'Checklist', Example: Checklist, isAlone: true },
  { title: 'Pages', Example: Pages, isAlone: true },
]
