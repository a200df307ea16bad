import type { Colours } from '../PropertyList'
import { Style } from '../Style'
import { CENTRAL_IDEA_STROKE, DARK_TEXT, TRANSPARENT, WHITE } from './colours'

const LINE_COLOURS = ['#69AAFF', '#7BDA42', '#F5B500', '#F24E54']

const FILLS = { 0: [WHITE], 1: [TRANSPARENT] }

/** Coloured texts on lines; each line begins in the colour in which the one before it ends. */
export class Line extends Style {
  static override readonly StrokeColours: Colours = {
    0: [CENTRAL_IDEA_STROKE],
    1: LINE_COLOURS,
    2: [TRANSPARENT],
  }
  static override readonly FillStartColours: Colours = FILLS
  static override readonly FillEndColours: Colours = FILLS
  static override readonly TextColours: Colours = {
    0: [DARK_TEXT],
    1: ['#1F58B2', '#1A922C', '#DA6400', '#B52B2F'],
  }
  static override readonly BoxShapes = { 0: ['oval'] } as const
  static override readonly EdgeStartColours: Colours = {
    mainBranch: ['#AD61E6', '#0DD3AB', '#FCA302', '#FF9E33'],
    inheritFrom: ['edgeEndColour'],
  } as const
  static override readonly EdgeEndColours: Colours = { 1: LINE_COLOURS }
  static override readonly EdgeWidths = { 1: [4], 2: [2] }
}
