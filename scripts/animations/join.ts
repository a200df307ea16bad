import type { Part, Point } from './lottie'
import { growAt } from './moves'
import { line } from './shapes'

interface Join {
  from: Point
  to: Point
  width: number
  colour: string
  /** When it begins to grow; without one, it is there all the time. */
  second?: number
  /** How much it leaves its way; the lines of organic maps do. */
  swing?: number
}

/** The curve that joins two ideas of a mind map. */
export function join({ from, to, width, colour, second, swing = 0 }: Join): Part {
  const way: Point = [to[0] - from[0], to[1] - from[1]]
  const curve = line([[0, 0], way], {
    width,
    colour,
    leave: [
      [way[0] * 0.55, -way[1] * swing],
      [0, 0],
    ],
    enter: [
      [0, 0],
      [-way[0] * 0.55, way[1] * swing],
    ],
    drawn: second === undefined ? undefined : growAt(second),
  })
  return { shapes: [curve], at: from }
}
