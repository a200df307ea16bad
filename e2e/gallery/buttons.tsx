/*
 * Lists the gallery sections for round buttons, floating buttons and vector icons; none of them
 * needs a store.
 */
import { FloatingButtons, RoundButtons } from './buttons/RoundButtons'
import { VectorIcons } from './buttons/VectorIcons'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Round buttons', Example: RoundButtons },
  { title: 'Floating buttons', Example: FloatingButtons },
  { title: 'Vector icons', Example: VectorIcons },
]
