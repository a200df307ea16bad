import type { Colours } from '../PropertyList'
import { Style } from '../Style'
import { BRANCH_COLOURS, CENTRAL_IDEA_STROKE, DARK_TEXT, forAllBranches, WHITE } from './colours'

const FILLS = {
  0: [WHITE],
  1: ['#7AB4FF', '#99E06F', '#FCC018', '#FF7177', '#BA9AF2', '#69D2FF', '#FF9F22', '#19D7CD'],
  2: forAllBranches(WHITE),
}

/** Main branches in coloured boxes, all others in white ones. */
export class Box extends Style {
  static override readonly StrokeColours: Colours = { 0: [CENTRAL_IDEA_STROKE], 1: BRANCH_COLOURS }
  static override readonly FillStartColours: Colours = FILLS
  static override readonly FillEndColours: Colours = FILLS
  static override readonly TextColours: Colours = {
    0: [DARK_TEXT],
    1: forAllBranches(WHITE),
    2: forAllBranches(DARK_TEXT),
  }
  static override readonly EdgeStartColours: Colours = { 1: BRANCH_COLOURS }
  static override readonly EdgeEndColours: Colours = { 1: BRANCH_COLOURS }
}
