import type { Moving, Point, Scene } from '../lottie'
import { popAt } from '../moves'
import { box, disc, line, PALETTE, tick } from '../shapes'

/** What is new falls into the app from above. */
const fallAt = (second: number, x: number): Moving<Point> => [
  [0, [x, 30]],
  [second, [x, 30]],
  [second + 0.6, [160, 122]],
  [2.9, [160, 122]],
]

const fadeAt = (second: number): Moving<number> => [
  [0, 0],
  [second, 0],
  [second + 0.15, 100],
  [second + 0.5, 100],
  [second + 0.6, 0],
]

const arrow = line(
  [
    [0, -26],
    [0, 22],
    [-18, 4],
    [0, 22],
    [18, 4],
  ],
  { width: 9, colour: PALETTE.white },
)

export const updateScenes: Record<string, Scene> = {
  update: {
    width: 320,
    height: 240,
    seconds: 3,
    parts: [
      { shapes: tick(), at: [212, 76], size: popAt(2.1) },
      { shapes: [arrow], at: [160, 122] },
      { shapes: [disc(22, PALETTE.amber)], at: fallAt(0.6, 110), opacity: fadeAt(0.6) },
      { shapes: [disc(22, PALETTE.green)], at: fallAt(1, 212), opacity: fadeAt(1) },
      { shapes: [disc(22, PALETTE.deep)], at: fallAt(1.4, 160), opacity: fadeAt(1.4) },
      { shapes: [box(128, 128, 34, PALETTE.blue)], at: [160, 122] },
      { shapes: [box(176, 14, 7, PALETTE.mist)], at: [160, 208] },
    ],
  },
}
