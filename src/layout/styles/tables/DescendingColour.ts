import type { Colours } from '../PropertyList'
import { Box } from './Box'
import { CENTRAL_IDEA_STROKE, WHITE } from './colours'

const EDGE_COLOURS = {
  byDepth: ['#69D2FF', '#99E06F', '#FF792B', '#F53B83', '#BA9AF2', '#595959'],
}

/** Each level in a colour of its own. */
export class DescendingColour extends Box {
  static override readonly StrokeColours: Colours = {
    0: [CENTRAL_IDEA_STROKE],
    byDepth: ['#4DC9FF', '#7BDA42', '#FB8E00', '#F24E54', '#B088F6', '#767676'],
  }
  static override readonly FillStartColours: Colours = {
    0: [WHITE],
    byDepth: ['#00A0FF', '#0CD3AB', '#FF792B', '#F53B83', '#40C6FC', '#595959'],
  }
  static override readonly FillEndColours: Colours = {
    0: [WHITE],
    byDepth: ['#5BDAFF', '#99E06F', '#FAD65F', '#FF9E33', '#A97EF3', '#888888'],
  }
  static override readonly TextColours: Colours = {
    0: ['rgba(0,0,0,0.8)'],
    byDepth: Array(6).fill(WHITE),
  }
  static override readonly EdgeStartColours: Colours = EDGE_COLOURS
  static override readonly EdgeEndColours: Colours = EDGE_COLOURS
}
