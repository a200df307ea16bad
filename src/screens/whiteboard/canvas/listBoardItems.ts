import type { Bounds, Point } from '../../../models/attributeTypes'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import type { BoardGrip } from './BoardDrag'
import { CORNER } from './ResizeButton'

/** All that has a box of its own, in the order of drawing: a section, then what it holds. */
export const listBoxes = (nodes: readonly CanvasNode[]): CanvasNode[] =>
  nodes.flatMap((node) => (node.model.getType() === 'section' ? [node, ...node.children] : [node]))

/** Chips and names stand beside the items. */
const AROUND = 60

export const isInFrame = (node: Bounds, frame: Bounds): boolean =>
  node.x - AROUND <= frame.x + frame.width &&
  node.x + node.width + AROUND >= frame.x &&
  node.y - AROUND <= frame.y + frame.height &&
  node.y + node.height + AROUND >= frame.y

const toGrip = ({ id, x, y, width, height }: CanvasNode): BoardGrip => ({
  ...{ id, isCorner: false, left: x, top: y },
  ...{ right: x + width, bottom: y + height },
})

function toCorner({ id, x, y, width, height }: CanvasNode): BoardGrip {
  const [right, bottom] = [x + width + CORNER.beyond, y + height + CORNER.beyond]
  return { id, isCorner: true, left: right - CORNER.size, top: bottom - CORNER.size, right, bottom }
}

/** What a finger can take of these boxes. */
export function listBoardGrips(
  boxes: readonly CanvasNode[],
  selectedId: string | null,
): BoardGrip[] {
  const grips = boxes.filter(({ model }) => model.isPositionEditable()).map(toGrip)
  const selected = boxes.find(({ id }) => id === selectedId)
  return selected?.model.isDimensionsEditable() ? [...grips, toCorner(selected)] : grips
}

const isAt = ({ x, y, width, height }: Bounds, at: Point): boolean =>
  at.x >= x && at.x <= x + width && at.y >= y && at.y <= y + height

/** What can be selected at a point, the upper things first. */
export const findSelectable = (boxes: readonly CanvasNode[], at: Point): CanvasNode | null =>
  boxes.findLast((node) => node.model.isSelectable() && isAt(node, at)) ?? null
