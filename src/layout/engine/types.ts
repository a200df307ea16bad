import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { BranchShape } from '../geometry/BranchShape'
import type { Rectangle } from '../geometry/Rectangle'
import type { Outline } from '../geometry/splitTree/Outline'

export type Point = { x: number; y: number }

export type Size = { width: number; height: number }

/** One item of a laid-out map, visible or hidden. Each layout builds the whole tree anew. */
export type LayoutNode = {
  id: string
  model: PaperItemModel
  parent?: LayoutNode
  /** The visible ones, in the order in which they are shown. */
  children: LayoutNode[]
  /** Those that a collapse hides. */
  _children?: LayoutNode[]
  /** Levels from the central idea, negative on its left. */
  depth: number
  /** The root's centre; elsewhere the middle of the outer edge of the box. */
  x: number
  y: number
  width: number
  height: number
  text: string
  organic: boolean
  /** How much of an organic branch its label needs. */
  labelWidth?: number
  category?: string
  reactions: number
  /** Space kept free above the node. */
  offsetY: number
  hasIndicators?: boolean
  right?: boolean
  lastChild?: boolean
  /** The outline around the node and all that hangs on it, while a layout runs. */
  poly?: Outline
  cx?: number
  cy?: number
  /** Kept here by the view that drew the node. */
  branchShape?: BranchShape
  /** What the line to the node takes, once somebody has asked. */
  branchBounds?: Rectangle
}

/** What the engine asks of the view that pans and zooms the map; a plain object serves before there is one. */
export type MapScroller = {
  stopScrolling(): void
  centreOnRect(rect: Point & Size, isAnimated?: boolean, options?: object): void
  bringIntoView(rect: Point & Size, isAnimated?: boolean, options?: object): void
  /** Null while nothing is shown. */
  getScrollerValues(): { zoom: number } | null
  getScroller(): { scrollBy(dx: number, dy: number, isAnimated?: boolean): void }
}
