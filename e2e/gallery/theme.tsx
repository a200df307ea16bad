/*
 * Lists the theme examples: category colours, icons within text and the full set of icons. They
 * need no store.
 */
import type { Section } from './page/Gallery'
import { CategoryColours } from './theme/CategoryColours'
import { Icons, IconsInText } from './theme/Icons'

export const sections: Section[] = [
  { title: 'Category colours', Example: CategoryColours },
  { title: 'Icons in a text', Example: IconsInText },
  { title: 'Icons', Example: Icons },
]
