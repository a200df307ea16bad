import { useEffect, useRef } from 'react'
import { getShownNodes } from '../../../../layout/engine/layoutTree'
import type { LayoutNode, Point } from '../../../../layout/engine/types'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import { showWithTools } from './ActionLayer'
import { isEmpty } from './findInFrame'
import type { MapLayout } from './MapLayout'

/** From here on the whole of a small map is in view. */
const OVERVIEW = 0.5

/** After a layout, until whatever it leads to is in view. */
const ARRIVAL = 600

/** After the whole map has changed its shape, until its branches have come from who changed it. */
const RESHAPING = 2000

/** In units of the map: the end of a glide counts as its goal. */
const NEARBY = 10

/** When the whole map has changed its shape, and where it has led since then. */
interface Reshaping {
  time: number
  goal: Point | null
}

/**
 * Leads to the central idea when the map opens, to each branch that is asked for later, and back to the
 * active one when the whole map has changed its shape, or when others have taken away all that was seen.
 */
export function useArrival(
  layout: MapLayout | null,
  map: CanvasCamera,
  target: { id: string } | null,
  activeId: string | null,
): void {
  const reached = useRef<object | null>(null)
  const place = useRef<object | null>(null)
  const reshaped = useRef<Reshaping>({ time: Number.NEGATIVE_INFINITY, goal: null })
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
    if (isElsewhere) reshaped.current = { time: Date.now(), goal: null }
    if (node) reached.current = target
    const active = isReshaping(map, reshaped.current) ? layout.getNode(activeId) : null
    const aim = node ?? active ?? (isFirst || isElsewhere ? root : null)
    if (aim) reshaped.current.goal = goTo(map, aim, layout, !isFirst)
  }, [layout, version, map, target])
  /** Where something was seen before the latest layouts. */
  const stood = useRef<Point | null>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a layout takes something away
  useEffect(() => {
    if (!layout) return
    const nodes = getShownNodes(layout.engine)
    const look = () => {
      const seen = map.getSeen()
      if (!isEmpty(nodes, seen)) stood.current = seen
    }
    layout.on('layout', look)
    const timer = setTimeout(() => {
      const root = layout.engine.node
      const seen = map.getSeen()
      const before = stood.current
      stood.current = null
      // Whoever is on their way over the map goes on, and whoever went beyond it stays there.
      const hasStayed = before !== null && Math.hypot(seen.x - before.x, seen.y - before.y) < NEARBY
      if (!root || layout.isHeld() || !hasStayed || !isEmpty(getShownNodes(layout.engine), seen))
        return
      const active = layout.getNode(activeId)
      if (active?.parent) goTo(map, active, layout, true)
      else map.scrollTo(root.x, root.y)
    }, ARRIVAL)
    return () => {
      layout.off('layout', look)
      clearTimeout(timer)
    }
  }, [layout, version, map])
}

/** Whoever has moved on from where that has led isn't led back. */
function isReshaping(map: CanvasCamera, { time, goal }: Reshaping): boolean {
  if (Date.now() - time >= RESHAPING) return false
  const { x, y } = map.getPlace()
  return !goal || map.isGliding() || Math.hypot(x - goal.x, y - goal.y) < NEARBY
}

/** Into the middle, but for what would be out of view there. Gives where it leads. */
function goTo(map: CanvasCamera, node: LayoutNode, layout: MapLayout, isAnimated: boolean): Point {
  const { x, y, width, right } = node
  if (!node.parent) {
    map.scrollTo(x, y, isAnimated, OVERVIEW)
    return { x: -x, y: -y }
  }
  const middle = right ? x - width / 2 : x + width / 2
  return showWithTools(map, node, layout, { isAnimated, from: { x: -middle, y: -y } })
}
