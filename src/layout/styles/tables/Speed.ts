import { createTextProperties } from '../createTextProperties'
import type { Colours } from '../PropertyList'
import { Style } from '../Style'
import { CENTRAL_IDEA_STROKE, DARK_TEXT, WHITE } from './colours'

const BRANCH_COLOURS = [
  '#69AAFF',
  '#FB8E00',
  '#00D0C5',
  '#F5B500',
  '#7BDA42',
  '#F24E54',
  '#D26AC4',
  '#B088F6',
]

/** White boxes with larger texts. */
export class Speed extends Style {
  static override readonly StrokeColours: Colours = { 0: [CENTRAL_IDEA_STROKE], 1: BRANCH_COLOURS }
  static override readonly FillStartColours: Colours = { 0: [WHITE] }
  static override readonly FillEndColours: Colours = { 0: [WHITE] }
  static override readonly TextColours: Colours = { 0: [DARK_TEXT] }
  static override readonly TextProperties = createTextProperties(30, 24, 18)
  static override readonly EdgeStartColours: Colours = { 1: BRANCH_COLOURS }
  static override readonly EdgeEndColours: Colours = { 1: BRANCH_COLOURS }
}
