import type { SharedValue } from 'react-native-reanimated'
import type { Point } from '../../../../layout/engine/types'

/** Something on the sheet that a finger can move: a box, the end of a branch, or a bend of its line. */
export type Grip = {
  id: string
  /** Of the bends, counted from the parent. */
  bend?: number
  left: number
  top: number
  right: number
  bottom: number
}

/** In the view, and where the finger came down. */
export type FingerPlace = Point & { from: Point }

/** What connects the finger, on the animation thread, with what it moves. */
export interface HeldGrip {
  /** The upper ones last. */
  grips: SharedValue<Grip[]>
  grip: SharedValue<Grip | null>
  /** How far it has been moved, in units of the map. */
  travel: SharedValue<Point>
  finger: SharedValue<FingerPlace>
  lift: (grip: Grip, at: Point) => void
  /** Runs on the animation thread. */
  move: () => void
  /** Without `by`, it goes back to where it was. */
  drop: (by: Point | null) => void
}

export function findGrip(grips: readonly Grip[], { x, y }: Point): Grip | null {
  'worklet'
  for (let i = grips.length - 1; i >= 0; i--) {
    const { left, top, right, bottom } = grips[i]
    if (x >= left && x <= right && y >= top && y <= bottom) return grips[i]
  }
  return null
}
