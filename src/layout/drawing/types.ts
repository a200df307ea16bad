import type { Point, Size } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import type { GradientStop } from '../styles/gradientStops'

/** A part of the map, in its own units. */
export type Area = Point & Size

/** A text with one look. */
export type Piece = {
  text: string
  colour: string
  size: number
  family?: string
  isBold?: boolean
  isItalic?: boolean
  isUnderlined?: boolean
}

/** One line of a box: `y` is what its letters stand on, `x` its start, middle or end. */
export type TextRow = Point & { anchor: 'start' | 'middle' | 'end'; width: number; pieces: Piece[] }

/** How a picture fills its place, in the words of SVG. */
export type PictureAspect = 'none' | 'xMidYMid meet' | 'xMidYMid slice'

export type PictureLook = Area & { url: string; aspect: PictureAspect }

/** A single colour where both ends are alike: gradients take longer to draw. */
export type Paint = string | GradientStop[]

export type LineEnd = 'arrow' | 'dot'

/** The line from the parent to a branch, with what stands on it. */
export type LineLook = {
  shape: BranchShape
  path: string
  paint: Paint
  /** The points run all around the line, which is filled. */
  isBand: boolean
  width: number
  dashes?: string
  startEnd?: LineEnd
  endEnd?: LineEnd
  /** Written along a path, so much above it. */
  label?: { path: string; rise: number; pieces: Piece[] }
  picture?: PictureLook
}

/** The box of a branch or of the central idea. All that is in it is seen from its top left corner. */
export type BoxLook = Area & {
  /** None where a sticker stands in its place. */
  outline: string | null
  paint: Paint
  stroke: string
  sticker?: string
  picture?: PictureLook
  rows: TextRow[]
  /** The map that the branch stands for; without an id the user doesn't hold it. */
  card?: { type: string; text: string; paperId: string | null }
}

/** All that is drawn of a branch, worked out once. It stays the same object until it looks different. */
export type BranchLook = { id: string; line?: LineLook; box?: BoxLook }

export type PillKind =
  'collapse' | 'expand' | 'votes' | 'notes' | 'attachments' | 'tasks' | 'comments'

/** A sign below a branch: what it holds, how many, and where. */
export type PillLook = Area & { kind: PillKind; icon: string; count: number; colour: string }
