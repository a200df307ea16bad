import { join } from '../join'
import type { Moving, Part, Point, Scene } from '../lottie'
import { popAt } from '../moves'
import { box, disc, PALETTE } from '../shapes'

const SIZE = { width: 326, height: 197 }

const CENTRE: Point = [163, 98]

interface Branch {
  at: Point
  colour: string
  second: number
}

/** From the central idea; organic ones swing more. */
const drawConnection = ({ at, colour, second }: Branch, swing: number): Part =>
  join({ from: CENTRE, to: at, width: 4, colour, second, swing })

const drawBox = ({ at, colour, second }: Branch): Part => ({
  shapes: [box(36, 5, 2.5, PALETTE.white), box(66, 24, 6, colour)],
  at,
  size: popAt(second + 0.25),
})

const drawText = ({ at, colour, second }: Branch): Part => ({
  shapes: [box(44, 6, 3, colour, [0, -8]), disc(8, colour)],
  at,
  size: popAt(second + 0.25),
})

const centralIdea: Part = {
  shapes: [box(40, 7, 3.5, PALETTE.white), box(82, 38, 19, PALETTE.blue)],
  at: CENTRE,
}

const BOXES: readonly Branch[] = [
  { at: [278, 38], colour: PALETTE.green, second: 0.7 },
  { at: [278, 98], colour: PALETTE.green, second: 0.9 },
  { at: [278, 158], colour: PALETTE.green, second: 1.1 },
  { at: [48, 38], colour: PALETTE.amber, second: 1.3 },
  { at: [48, 98], colour: PALETTE.amber, second: 1.5 },
  { at: [48, 158], colour: PALETTE.amber, second: 1.7 },
]

const TWIGS: readonly Branch[] = [
  { at: [262, 34], colour: PALETTE.green, second: 0.7 },
  { at: [286, 118], colour: PALETTE.amber, second: 1.1 },
  { at: [218, 172], colour: PALETTE.deep, second: 1.5 },
  { at: [46, 150], colour: PALETTE.green, second: 1.9 },
  { at: [62, 42], colour: PALETTE.amber, second: 2.3 },
]

const speed: Scene = {
  ...SIZE,
  seconds: 3,
  parts: [centralIdea, ...BOXES.map(drawBox), ...BOXES.map((each) => drawConnection(each, 0))],
}

const organic: Scene = {
  ...SIZE,
  seconds: 4,
  parts: [centralIdea, ...TWIGS.map(drawText), ...TWIGS.map((each) => drawConnection(each, 0.4))],
}

// The empty list: ideas come one after the other, and are joined.

const RED = '#f58b8b'
const PINK = '#f3a6cf'
const YELLOW = '#ffdf6b'

const IDEAS: readonly (Branch & { size: number })[] = [
  { at: [250, 46], colour: RED, second: 1.04, size: 58 },
  { at: [276, 134], colour: PINK, second: 1.9, size: 46 },
  { at: [150, 166], colour: PALETTE.amber, second: 2.8, size: 40 },
  { at: [50, 128], colour: YELLOW, second: 3.7, size: 54 },
  { at: [82, 40], colour: PALETTE.green, second: 4.6, size: 48 },
]

const drawIdea = ({ at, colour, second, size }: (typeof IDEAS)[number]): Part => ({
  shapes: [
    box(size * 0.5, 5, 2.5, PALETTE.white),
    disc(size, colour, [size * 0.16, 0]),
    disc(size * 0.86, colour, [-size * 0.2, size * 0.06]),
  ],
  at,
  size: popAt(second),
})

const fadeAt = (second: number): Moving<number> => [
  [0, 100],
  [0.3, 100],
  [0.55, 0],
  [second, 0],
  [second + 0.3, 100],
]

const empty: Scene = {
  ...SIZE,
  seconds: 9,
  parts: [
    centralIdea,
    ...IDEAS.map(drawIdea),
    ...IDEAS.map((idea) => ({
      ...drawConnection({ ...idea, colour: PALETTE.sky, second: idea.second + 0.3 }, 0.2),
      opacity: fadeAt(idea.second + 0.3),
    })),
  ],
}

export const mindMapScenes = {
  'mindMaps/empty': empty,
  'mindMaps/speed': speed,
  'mindMaps/organic': organic,
}
