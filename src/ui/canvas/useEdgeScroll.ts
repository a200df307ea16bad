import { useEffect } from 'react'
import { useFrameCallback } from 'react-native-reanimated'
import type { Point, Size } from '../../layout/engine/types'
import type { CanvasCamera } from './CanvasCamera'
import type { CanvasDrag } from './CanvasDrag'
import { EVERYWHERE, getShift } from './camera'
import type { Grip } from './findGrip'

/** Where something is held in the view. */
export interface HeldPlace {
  finger: Point
  /** Where the finger has taken it. */
  start: Point
  view: Size
  zoom: number
}

const FRAME = 16

/** A frame that comes late doesn't make the canvas jump. */
const LONGEST_STEP = 32

/**
 * While something is held near the edge of the view, the canvas moves on below it. `getSpeed` runs on the
 * animation thread and tells how fast, in units of the canvas a millisecond.
 */
export function useEdgeScroll<Place extends Grip>(
  { camera, size, bounds }: CanvasCamera,
  { grip, finger, start, travel, move }: CanvasDrag<unknown, Place>,
  isHeld: boolean,
  getSpeed: (held: HeldPlace) => Point,
): void {
  const { x, y, zoom } = camera
  const loop = useFrameCallback(({ timeSincePreviousFrame }) => {
    if (!grip.value) return
    const speed = getSpeed({
      finger: finger.value,
      start: start.value,
      view: size.value,
      zoom: zoom.value,
    })
    const time = Math.min(timeSincePreviousFrame ?? FRAME, LONGEST_STEP)
    const { minX, maxX, minY, maxY } = bounds.value ?? EVERYWHERE
    const across = getShift(x.value, speed.x * time, minX, maxX)
    const down = getShift(y.value, speed.y * time, minY, maxY)
    if (across === 0 && down === 0) return
    x.value += across
    y.value += down
    travel.value = { x: travel.value.x - across, y: travel.value.y - down }
    move()
  }, false)
  useEffect(() => loop.setActive(isHeld), [loop, isHeld])
}
