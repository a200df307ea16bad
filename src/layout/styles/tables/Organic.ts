import type { Colours } from '../PropertyList'
import { Style } from '../Style'
import { BRANCH_COLOURS, CENTRAL_IDEA_STROKE, DARK_TEXT, forAllBranches, WHITE } from './colours'

const FILLS = {
  0: [WHITE],
  1: ['#abdeff', '#a9e0a2', '#fcfa82', '#ffcdc6', '#d6cef2', '#b2f0ff', '#ffdc95', '#94d7d6'],
  2: forAllBranches(WHITE),
}

const EDGE_COLOURS = { 1: BRANCH_COLOURS, adopt: true } as const

/** Texts along branches that taper, in the colour of the branch that they grow from. */
export class Organic extends Style {
  static override readonly StrokeColours: Colours = { 0: [CENTRAL_IDEA_STROKE], ...EDGE_COLOURS }
  static override readonly FillStartColours: Colours = FILLS
  static override readonly FillEndColours: Colours = FILLS
  static override readonly TextColours: Colours = { 0: [DARK_TEXT] }
  static override readonly BoxShapes = { 0: ['stadium'], 1: ['none'] } as const
  static override readonly EdgeShapes = { 1: ['tapered'] }
  static override readonly EdgeStartColours: Colours = EDGE_COLOURS
  static override readonly EdgeEndColours: Colours = EDGE_COLOURS
}
