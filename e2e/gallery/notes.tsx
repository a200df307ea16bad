import { AnyNotes } from './notes/AnyNotes'
import { LockedNotes } from './notes/LockedNotes'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Any notes', Example: AnyNotes, isAlone: true },
  { title: 'Notes that somebody edits', Example: LockedNotes },
]
