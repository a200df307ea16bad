import { useEffect } from 'react'
import { useFrameCallback } from 'react-native-reanimated'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { HeldGrip } from './grips'

/** From the edge of the view, in pixels. */
const ZONE = 56

/** In pixels a millisecond, right at the edge. */
const SPEED = 0.9

/** A frame that comes late doesn't make the map jump. */
const LONGEST_STEP = 32

/** From -1 to 1. Whoever takes a branch near the edge has to move it on towards it first. */
function getPull(at: number, from: number, length: number): number {
  'worklet'
  const [start, end] = [Math.min(ZONE, from), Math.max(length - ZONE, from)]
  if (at < start) return Math.max(-1, (at - start) / ZONE)
  return at > end ? Math.min(1, (at - end) / ZONE) : 0
}

/** The camera one step on, as long as something of the map is in the middle. */
function goOn(at: number, step: number, least: number, most: number): number {
  'worklet'
  return step > 0
    ? Math.min(at, Math.max(at - step, least))
    : Math.max(at, Math.min(at - step, most))
}

/** While a branch is held near the edge of the view, the map moves on below it. */
export function useEdgeScroll(map: CanvasCamera, held: HeldGrip, isHeld: boolean): void {
  const { camera, size, bounds } = map
  const { x, y, zoom } = camera
  const { grip, finger, travel, move } = held
  const loop = useFrameCallback(({ timeSincePreviousFrame }) => {
    const area = bounds.value
    if (!grip.value || !area) return
    const { x: left, y: top, from } = finger.value
    const step = (SPEED * Math.min(timeSincePreviousFrame ?? 0, LONGEST_STEP)) / zoom.value
    const across = getPull(left, from.x, size.value.width) * step
    const down = getPull(top, from.y, size.value.height) * step
    const next = {
      x: across && goOn(x.value, across, -area.maxX, -area.minX) - x.value,
      y: down && goOn(y.value, down, -area.maxY, -area.minY) - y.value,
    }
    if (next.x === 0 && next.y === 0) return
    x.value += next.x
    y.value += next.y
    travel.value = { x: travel.value.x - next.x, y: travel.value.y - next.y }
    move()
  }, false)
  useEffect(() => loop.setActive(isHeld), [loop, isHeld])
}
