import type { Moving, Part, Point, Scene } from '../lottie'
import { popAt } from '../moves'
import { box, PALETTE, task, tick } from '../shapes'

const BOX: Point = [200, 118]

/** Done tasks fall into the box, one after the other. */
const fallAt = (second: number, x: number): Moving<Point> => [
  [0, [x, 34]],
  [second, [x, 34]],
  [second + 0.55, BOX],
  [2.7, BOX],
  [2.75, [x, 34]],
]

const hideAt = (second: number): Moving<number> => [
  [second + 0.45, 100],
  [second + 0.55, 0],
  [2.75, 0],
  [2.95, 100],
]

const drawTask = (second: number, x: number, mark: string): Part => ({
  shapes: [...tick([38, 0]), ...task(108, mark)],
  at: fallAt(second, x),
  opacity: hideAt(second),
})

export const archiveScenes: Record<string, Scene> = {
  archive: {
    width: 400,
    height: 170,
    seconds: 3,
    parts: [
      { shapes: tick(), at: [258, 96], size: popAt(2) },
      { shapes: [box(34, 8, 4, PALETTE.white)], at: [200, 122] },
      { shapes: [box(116, 50, 10, PALETTE.blue)], at: [200, 128] },
      drawTask(0.4, 88, PALETTE.green),
      drawTask(0.8, 312, PALETTE.amber),
      drawTask(1.2, 200, PALETTE.blue),
      { shapes: [box(132, 18, 8, PALETTE.deep)], at: [200, 100] },
      { shapes: [box(180, 10, 5, PALETTE.mist)], at: [200, 160] },
      { shapes: [box(400, 170, 24, PALETTE.haze)], at: [200, 85] },
    ],
  },
}
