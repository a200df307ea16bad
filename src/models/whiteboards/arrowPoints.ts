import type { Bounds, Point } from '../attributeTypes'

/** Room for the drawn line and its heads. */
const LEAST_SIZE = 20

/** Where a line from the centre of a box to the target begins: the middle of the side facing it. */
export function getArrowPoint(centre: Point, width: number, height: number, target: Point): Point {
  const { x, y } = centre
  if (Math.abs(x - target.x) > Math.abs(y - target.y)) {
    return { x: x + (target.x > x ? width : -width) / 2, y }
  }
  return { x, y: y + (target.y > y ? height : -height) / 2 }
}

/** The smallest box that holds both points. */
export const getArrowRect = (a: Point, b: Point): Bounds => ({
  x: Math.min(a.x, b.x),
  y: Math.min(a.y, b.y),
  width: Math.abs(a.x - b.x),
  height: Math.abs(a.y - b.y),
})

/** The box of a level or upright line, made wide enough for drawing and touching it. */
export function getArrowResizedRect({ x, y, width, height }: Bounds): Bounds {
  const wider = Math.max(LEAST_SIZE - width, 0)
  const higher = Math.max(LEAST_SIZE - height, 0)
  return { x: x - wider / 2, y: y - higher / 2, width: width + wider, height: height + higher }
}
