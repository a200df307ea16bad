/*
 * Lists the gallery sections for avatars, presence and checkboxes; they need no store around them.
 */
import { AvatarRow, Presence } from './avatars/Avatars'
import { Checkboxes } from './avatars/Checkboxes'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Avatars', Example: AvatarRow },
  { title: 'Presence', Example: Presence },
  { title: 'Checkboxes', Example: Checkboxes },
]
