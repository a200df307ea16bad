import { join } from '../join'
import type { Moving, Part, Point, Scene } from '../lottie'
import { growAt, popAt } from '../moves'
import { box, disc, line, PALETTE, person, tick } from '../shapes'

// The pages of the guide to mind maps.

const SIZE = { width: 400, height: 170, seconds: 3 }
const CENTRE: Point = [200, 85]

const idea = (size?: Moving<number>): Part => ({
  shapes: [box(46, 8, 4, PALETTE.white), box(92, 42, 21, PALETTE.blue)],
  at: CENTRE,
  size,
})

const branch = (at: Point, colour: string, second?: number): Part => ({
  shapes: [box(42, 6, 3, PALETTE.white), box(78, 30, 8, colour)],
  at,
  size: second === undefined ? undefined : popAt(second + 0.25),
})

/** A new branch with the line that leads to it. */
const grow = (from: Point, at: Point, colour: string, second: number): [Part, Part] => [
  branch(at, colour, second),
  join({ from, to: at, width: 5, colour, second }),
]

/** A finger that presses something, and goes again. */
const press = ([x, y]: Point, second: number): Part => ({
  shapes: [disc(26, PALETTE.deep)],
  at: [
    [second - 0.4, [x + 36, y + 34]],
    [second, [x, y]],
    [second + 0.35, [x, y]],
    [second + 0.7, [x + 36, y + 34]],
  ],
  size: [
    [second, 100],
    [second + 0.15, 75],
    [second + 0.3, 100],
  ],
  opacity: [
    [second - 0.45, 0],
    [second - 0.2, 45],
    [second + 0.4, 45],
    [second + 0.65, 0],
  ],
})

/** Boxes before lines, whatever order they grow in. */
const layer = (grown: readonly [Part, Part][]): Part[] => [
  ...grown.map(([box]) => box),
  ...grown.map(([, line]) => line),
]

const written = line(
  [
    [-44, 0],
    [44, 0],
  ],
  { width: 9, colour: PALETTE.white, drawn: growAt(1.2) },
)

/** The central idea appears, and then its name. */
const centralIdea: Scene = {
  ...SIZE,
  parts: [
    { shapes: [written], at: CENTRE },
    { shapes: [box(164, 68, 34, PALETTE.blue)], at: CENTRE, size: popAt(0.7) },
    { shapes: [box(204, 104, 52, PALETTE.mist)], at: CENTRE, size: popAt(0.9) },
    { shapes: [box(248, 142, 71, PALETTE.haze)], at: CENTRE, size: popAt(1.1) },
  ],
}

const plus = (at: Point, size: Moving<number>): Part => ({
  shapes: [box(12, 3, 1.5, PALETTE.white), box(3, 12, 1.5, PALETTE.white), disc(26, PALETTE.green)],
  at,
  size,
})

const RIGHT: readonly Point[] = [
  [342, 34],
  [342, 85],
  [342, 136],
]

/** A press on the central idea shows its buttons, and branches grow from them. */
const branches: Scene = {
  ...SIZE,
  parts: [
    press(CENTRE, 0.7),
    plus([130, 85], popAt(0.9)),
    plus([270, 85], popAt(0.9)),
    idea(),
    ...layer(RIGHT.map((at, index) => grow(CENTRE, at, PALETTE.green, 1.3 + index * 0.3))),
    branch([58, 85], PALETTE.amber),
    join({ from: CENTRE, to: [58, 85], width: 5, colour: PALETTE.amber }),
  ],
}

const MIDDLE: Point = [180, 85]

/** A branch gets branches of its own. */
const growMap: Scene = {
  ...SIZE,
  parts: [
    press(MIDDLE, 0.7),
    branch(MIDDLE, PALETTE.green),
    { shapes: [box(34, 7, 3.5, PALETTE.white), box(76, 40, 20, PALETTE.blue)], at: [58, 85] },
    ...layer(RIGHT.map((at, index) => grow(MIDDLE, at, PALETTE.amber, 1.1 + index * 0.35))),
    join({ from: [58, 85], to: MIDDLE, width: 5, colour: PALETTE.green }),
  ],
}

const SELECTED: readonly { at: Point; second: number }[] = [
  { at: [326, 36], second: 0.7 },
  { at: [326, 134], second: 1.1 },
  { at: [74, 134], second: 1.5 },
]

/** The selected branches get another colour together. */
const select: Scene = {
  ...SIZE,
  parts: [
    ...SELECTED.map(
      ({ at: [x, y], second }): Part => ({
        shapes: tick(),
        at: [x + 38, y - 14],
        size: popAt(second),
      }),
    ),
    idea(),
    ...SELECTED.map(
      ({ at }): Part => ({
        ...branch(at, PALETTE.green),
        opacity: [
          [0, 100],
          [0.3, 100],
          [0.5, 0],
          [2, 0],
          [2.3, 100],
        ],
      }),
    ),
    ...SELECTED.map(({ at }) => branch(at, PALETTE.amber)),
    branch([74, 36], PALETTE.amber),
    ...[...SELECTED.map(({ at }) => at), [74, 36] as const].map(
      (at): Part => join({ from: CENTRE, to: at, width: 5, colour: PALETTE.sky }),
    ),
  ],
}

const PEOPLE: readonly { at: Point; colour: string; second: number }[] = [
  { at: [52, 44], colour: PALETTE.amber, second: 0.7 },
  { at: [348, 44], colour: PALETTE.green, second: 1.1 },
  { at: [52, 126], colour: PALETTE.deep, second: 1.5 },
  { at: [348, 126], colour: PALETTE.amber, second: 1.9 },
]

/** People join, each with a branch. */
const share: Scene = {
  ...SIZE,
  parts: [
    ...PEOPLE.map(
      ({ at, colour, second }): Part => ({
        shapes: person(colour),
        at,
        size: popAt(second),
      }),
    ),
    idea(),
    ...PEOPLE.map(({ at, colour, second }) =>
      join({ from: CENTRE, to: at, width: 5, colour, second: second + 0.2 }),
    ),
  ],
}

export const mindMapGuideScenes = {
  'mindMaps/centralIdea': centralIdea,
  'mindMaps/branches': branches,
  'mindMaps/grow': growMap,
  'mindMaps/select': select,
  'mindMaps/share': share,
}
