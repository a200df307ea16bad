import type { Colours } from '../PropertyList'
import { Style } from '../Style'
import { BRANCH_COLOURS, DARK_TEXT, forAllBranches, TRANSPARENT } from './colours'

const NOTHING = { 0: [TRANSPARENT] }

/** Texts without boxes, with arrows that grow out of nothing. */
export class Direction extends Style {
  static override readonly StrokeColours: Colours = NOTHING
  static override readonly FillStartColours: Colours = NOTHING
  static override readonly FillEndColours: Colours = NOTHING
  static override readonly TextColours: Colours = { 0: [DARK_TEXT] }
  static override readonly ArrowStartStyles = { 1: ['none'] }
  static override readonly ArrowEndStyles = { 1: ['arrow'] }
  static override readonly EdgeStartColours: Colours = { 1: forAllBranches(TRANSPARENT) }
  static override readonly EdgeEndColours: Colours = { 1: BRANCH_COLOURS }
}
