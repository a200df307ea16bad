/*
 * Lists the two guides under their titles, both flagged with `isAlone`.
 */
import { PlannerGuide } from './guides/PlannerGuide'
import { Tour } from './guides/Tour'
import type { Section } from './page/Gallery'

export const sections: Section[] = [
  { title: 'Tour', Example: Tour, isAlone: true },
  { title: 'Planner', Example: PlannerGuide, isAlone: true },
]
