/*
 * Lists the notes sections with the pickers' store attached; the full editor gets a page of its
 * own.
 */
import { AnyNotes } from './notes/AnyNotes'
import { LockedNotes } from './notes/LockedNotes'
import { withStore } from './page/Gallery'
import { store } from './pickers/store'

export const sections = withStore(store, [
  { title: 'Any notes', Example: AnyNotes, isAlone: true },
  { title: 'Notes that somebody edits', Example: LockedNotes },
])
