import { useEffect, useRef } from 'react'
import type { LayoutNode } from '../../../../layout/engine/types'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { MapLayout } from './MapLayout'

/** From here on the whole of a small map is in view. */
const OVERVIEW = 0.5

/**
 * Leads to the central idea when the map opens, to each branch that is asked for later, and back to the
 * active one when the whole map has changed its shape.
 */
export function useArrival(
  layout: MapLayout | null,
  map: CanvasCamera,
  target: { id: string } | null,
  activeId: string | null,
): void {
  const reached = useRef<object | null>(null)
  const place = useRef<object | null>(null)
  const version = layout?.version
  // biome-ignore lint/correctness/useExhaustiveDependencies: the branch may come with another layout
  useEffect(() => {
    const root = layout?.engine.node
    if (!layout || !root) return
    const { x, y, width, height } = layout.engine.mapBounds ?? { ...root }
    map.setContentDimensions({ minX: x, maxX: x + width, minY: y, maxY: y + height })
    const node = target && target !== reached.current ? layout.getNode(target.id) : null
    const isFirst = map.frame === null
    const isElsewhere = !isFirst && place.current !== layout.place
    place.current = layout.place
    if (node) reached.current = target
    const aim = node ?? (isElsewhere ? layout.getNode(activeId) : null)
    if (aim?.parent) goTo(map, aim, !isFirst)
    else if (aim || isFirst || isElsewhere) map.scrollTo(root.x, root.y, !isFirst, OVERVIEW)
  }, [layout, version, map, target])
}

function goTo(map: CanvasCamera, { x, y, width, right }: LayoutNode, isAnimated: boolean): void {
  map.scrollTo(right ? x - width / 2 : x + width / 2, y, isAnimated)
}
