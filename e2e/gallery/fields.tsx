/*
 * Lists two examples for the gallery: outlined text fields, and a list in sections that can be
 * paused.
 */
import { OutlinedFields } from './fields/OutlinedFields'
import { PausableList } from './fields/PausableList'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Outlined fields', Example: OutlinedFields },
  { title: 'List in sections', Example: PausableList },
]
