import type { Point } from '../../layout/engine/types'

/** A place on a canvas where a finger can take hold of something. */
export interface Grip {
  id: string
  left: number
  top: number
  right: number
  bottom: number
  /** How far beside it a finger still finds it, in pixels. */
  reach?: number
}

/** The upper ones come last. */
export function findGrip<Place extends Grip>(
  grips: readonly Place[],
  { x, y }: Point,
  zoom = 1,
): Place | null {
  'worklet'
  for (let i = grips.length - 1; i >= 0; i--) {
    const { left, top, right, bottom, reach = 0 } = grips[i]
    const around = reach / zoom
    const isAcross = x >= left - around && x <= right + around
    if (isAcross && y >= top - around && y <= bottom + around) return grips[i]
  }
  return null
}
