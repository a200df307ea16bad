/*
 * Lists the picker and modal sections, all on one store. The first three are drawn on the shared
 * page; the other six are marked `isAlone`, so that page shows only a link to each. A title is
 * also the last part of the section's address, so renaming one changes its link.
 */
import { withStore } from './page/Gallery'
import { ImageSearch } from './pickers/ImageSearch'
import { FormModal, MembersModal } from './pickers/Modals'
import { PeoplePanel, RepeatsDialog } from './pickers/Overlays'
import { Pickers, PickersOnAPage, Swatches } from './pickers/Pickers'
import { store } from './pickers/store'
import { TopBars } from './pickers/TopBars'

export const sections = withStore(store, [
  { title: 'Live top bars', Example: TopBars },
  { title: 'Pickers', Example: Pickers },
  { title: 'Swatches', Example: Swatches },
  { title: 'Picker places', Example: PickersOnAPage, isAlone: true },
  { title: 'Form', Example: FormModal, isAlone: true },
  { title: 'Members', Example: MembersModal, isAlone: true },
  { title: 'Overlay dialog', Example: RepeatsDialog, isAlone: true },
  { title: 'Overlay panel', Example: PeoplePanel, isAlone: true },
  { title: 'Image search', Example: ImageSearch, isAlone: true },
])
