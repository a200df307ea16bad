import type { LayoutNode } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import { getLength } from '../geometry/polyline'
import { measurePiece, measurePieces } from './drawPieces'
import { cutOut, lengthen, raise, toPath } from './paths'
import type { LabelLook, Piece, Underline } from './types'

/** Below the letters, and how thick, as parts of the font size. */
export const UNDERLINE_DROP = 0.12
export const UNDERLINE_WIDTH = 0.06

/** Letters come closer where the line bends. */
const SPARE = 6

const getRise = (shape: BranchShape, depth: number): number =>
  shape.isTapered() && Math.abs(depth) !== 1 ? 4 : 7

/** The text that the line of an organic branch carries. It goes on beyond a line that is too short. */
export function drawLabel(node: LayoutNode, shape: BranchShape, pieces: Piece[]): LabelLook | null {
  const { labelPath } = shape
  if (labelPath.length < 2 || !pieces.some(({ text }) => text.trim())) return null
  const width = measurePieces(pieces)
  const runsOutwards = shape.getEnd().x >= shape.getStart().x
  const longer = lengthen(labelPath, width + SPARE, runsOutwards)
  // On both sides of the map the text stands near the outer end, away from the fork.
  const spare = runsOutwards ? getLength(longer) - width - SPARE : 0
  const line = cutOut(longer, spare, Number.POSITIVE_INFINITY)
  const letters = raise(line, getRise(shape, node.depth))
  const underlines: Underline[] = []
  let x = 0
  for (const piece of pieces) {
    const end = x + measurePiece(piece)
    if (piece.isUnderlined) {
      const below = raise(cutOut(letters, x, end), -UNDERLINE_DROP * piece.size)
      const strokeWidth = UNDERLINE_WIDTH * piece.size
      underlines.push({ path: toPath(below), colour: piece.colour, width: strokeWidth })
    }
    x = end
  }
  return { path: toPath(letters), width, pieces, underlines }
}
