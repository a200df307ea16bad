import type { Size } from '../../../layout/engine/types'
import type { Bounds } from '../../../models/attributeTypes'
import { getOverlap } from '../../../models/whiteboards/findDropTarget'

/** The smallest part of a board that holds both. */
function unite(one: Bounds, other: Bounds): Bounds {
  const [x, y] = [Math.min(one.x, other.x), Math.min(one.y, other.y)]
  const right = Math.max(one.x + one.width, other.x + other.width)
  const bottom = Math.max(one.y + one.height, other.y + other.height)
  return { x, y, width: right - x, height: bottom - y }
}

interface Turn {
  items: readonly Bounds[]
  /** What was seen of the board before. */
  seen: Bounds
  /** How much of it can be seen now. */
  room: Size
  selected?: Bounds
}

/**
 * What stays in view when a phone is turned: of all that was seen, as much as has room then. What lies
 * nearest to the middle comes first, and before it what is selected.
 */
export function findKept({ items, seen, room, selected }: Turn): Bounds | null {
  const getDistance = ({ x, y, width, height }: Bounds) =>
    Math.hypot(x + (width - seen.width) / 2 - seen.x, y + (height - seen.height) / 2 - seen.y)
  const isSeen = (item: Bounds) => getOverlap(item, seen) > (item.width * item.height) / 2
  const near = [...items].sort((one, other) => getDistance(one) - getDistance(other))
  return [...(selected ? [selected] : []), ...near]
    .filter(isSeen)
    .reduce<Bounds | null>((kept, item) => {
      const both = kept ? unite(kept, item) : item
      return both.width <= room.width && both.height <= room.height ? both : kept
    }, null)
}
