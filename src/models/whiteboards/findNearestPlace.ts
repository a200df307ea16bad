import type { Bounds, Point } from '../attributeTypes'
import { getOverlap } from './findDropTarget'

/** Between an item that had to make way and the others. */
const GAP = 20

/** Where the corner of an item can't be, since it would come too near to another one. */
interface Barred {
  left: number
  right: number
  top: number
  bottom: number
}

const bar = ({ width, height }: Bounds, other: Bounds): Barred => ({
  left: other.x - GAP - width,
  right: other.x + other.width + GAP,
  top: other.y - GAP - height,
  bottom: other.y + other.height + GAP,
})

/** The corner that an item has where it is, if nothing lies there, or else in the nearest free place. */
export function findNearestPlace(item: Bounds, others: readonly Bounds[]): Point {
  const start = { x: item.x, y: item.y }
  if (!others.some((other) => getOverlap(item, other) > 0)) return start
  const barred = others.map((other) => bar(item, other))
  const downwards = [...barred].sort((one, other) => one.top - other.top)
  const upwards = [...barred].sort((one, other) => other.bottom - one.bottom)
  let [nearest, least] = [start, Infinity]
  const look = (x: number, y: number) => {
    const distance = Math.hypot(x - start.x, y - start.y)
    if (distance < least) [nearest, least] = [{ x, y }, distance]
  }
  for (const x of listColumns(start.x, barred)) {
    if (Math.abs(x - start.x) >= least) break
    look(x, pass(x, start.y, downwards, 'bottom'))
    look(x, pass(x, start.y, upwards, 'top'))
  }
  return { x: Math.round(nearest.x), y: Math.round(nearest.y) }
}

/** The nearest place lies straight above or below, or right beside another item. The nearer ones come first. */
const listColumns = (start: number, barred: readonly Barred[]): number[] =>
  [...new Set([start, ...barred.flatMap(({ left, right }) => [right, left])])].sort(
    (one, other) => Math.abs(one - start) - Math.abs(other - start),
  )

/** The first free place in one way. The items come in the order in which they are met there. */
function pass(x: number, start: number, barred: readonly Barred[], end: 'top' | 'bottom'): number {
  let y = start
  for (const each of barred) {
    const isBarred = x > each.left && x < each.right && y > each.top && y < each.bottom
    if (isBarred) y = each[end]
  }
  return y
}
