import type { Moving, Part, Point, Scene } from '../lottie'
import { growAt, popAt } from '../moves'
import { box, disc, line, PALETTE, task, tick } from '../shapes'

/** A white area with an edge. */
const frame = (width: number, height: number, round: number, colour: string) => [
  box(width - 4, height - 4, round - 2, PALETTE.white),
  box(width, height, round, colour),
]

const card = (width: number, mark: string) => [
  ...task(width - 4, mark),
  box(width, 30, 9, PALETTE.sky),
]

const blueCard = (width: number) => [
  disc(8, PALETTE.white, [12 - width / 2, 0]),
  box(width - 34, 5, 2.5, PALETTE.sky, [6, 0]),
  box(width, 30, 9, PALETTE.blue),
]

/** Where the finger is, as a soft disc. */
const finger = (at: Moving<Point>, size: Moving<number>, opacity: Moving<number>): Part => ({
  shapes: [disc(24, PALETTE.deep)],
  at,
  size,
  opacity,
})

// A task is dragged from column to column until it is one for now.

const [NOW, NEXT, SOON] = [74, 213.5, 353]
const ROWS = [80, 118, 156] as const

/** Cards make room for the one that comes, and close up when it goes. */
const shift = (x: number, moves: readonly (readonly [number, number])[]): Moving<Point> =>
  moves.flatMap(([second, row], index) => {
    const before = moves[index - 1]?.[1] ?? row
    return [
      [second, [x, ROWS[before] ?? 0]],
      [second + 0.3, [x, ROWS[row] ?? 0]],
    ] as const
  })

const dragged: Moving<Point> = [
  [0, [SOON, ROWS[0]]],
  [1.4, [SOON, ROWS[0]]],
  [2.4, [NEXT, ROWS[0]]],
  [3.6, [NEXT, ROWS[0]]],
  [4.6, [NOW, ROWS[0]]],
  [9.6, [NOW, ROWS[0]]],
  [10.6, [SOON, ROWS[0]]],
]

const intro: Scene = {
  width: 427,
  height: 225,
  seconds: 11,
  parts: [
    finger(
      [
        [0.8, [SOON + 10, 130]],
        [1.2, [SOON + 20, 86]],
        [1.4, [SOON + 20, 86]],
        [2.4, [NEXT + 20, 86]],
        [3.6, [NEXT + 20, 86]],
        [4.6, [NOW + 20, 86]],
        [5, [NOW + 20, 86]],
        [5.4, [NOW + 40, 140]],
      ],
      [
        [1.1, 100],
        [1.3, 75],
        [4.7, 75],
        [4.9, 100],
      ],
      [
        [0.7, 0],
        [1, 45],
        [5, 45],
        [5.4, 0],
      ],
    ),
    {
      shapes: blueCard(108),
      at: dragged,
      size: [
        [1.2, 100],
        [1.4, 108],
        [4.6, 108],
        [4.8, 100],
      ],
    },
    {
      shapes: card(108, PALETTE.green),
      at: shift(NOW, [
        [0, 0],
        [4.1, 1],
        [10, 0],
      ]),
    },
    {
      shapes: card(108, PALETTE.green),
      at: shift(NOW, [
        [0, 1],
        [4.1, 2],
        [10, 1],
      ]),
    },
    {
      shapes: card(108, PALETTE.amber),
      at: shift(NEXT, [
        [0, 0],
        [2, 1],
        [4, 0],
      ]),
    },
    {
      shapes: card(108, PALETTE.amber),
      at: shift(SOON, [
        [0, 1],
        [2, 0],
        [10, 1],
      ]),
    },
    { shapes: [box(44, 7, 3.5, PALETTE.deep)], at: [NOW, 40] },
    { shapes: [box(44, 7, 3.5, PALETTE.sky)], at: [NEXT, 40] },
    { shapes: [box(44, 7, 3.5, PALETTE.sky)], at: [SOON, 40] },
    ...[NOW, NEXT, SOON].map(
      (x): Part => ({ shapes: frame(130, 205, 14, PALETTE.sky), at: [x, 112.5] }),
    ),
  ],
}

// The plus unfolds, and a new task stands in its column.

const PLUS: Point = [356, 132]

const addTask: Scene = {
  width: 400,
  height: 170,
  seconds: 5,
  parts: [
    finger(
      [
        [0.4, [376, 160]],
        [0.8, [360, 138]],
        [1.6, [360, 138]],
        [2, [360, 86]],
        [2.6, [360, 86]],
      ],
      [
        [0.8, 100],
        [1, 75],
        [1.2, 100],
        [2, 100],
        [2.2, 75],
        [2.4, 100],
      ],
      [
        [0.4, 0],
        [0.7, 45],
        [2.4, 45],
        [2.7, 0],
      ],
    ),
    {
      shapes: [
        line(
          [
            [-8, 0],
            [8, 0],
          ],
          { width: 4, colour: PALETTE.white },
        ),
        line(
          [
            [0, -8],
            [0, 8],
          ],
          { width: 4, colour: PALETTE.white },
        ),
        disc(42, PALETTE.blue),
      ],
      at: PLUS,
    },
    ...[84, 46].map(
      (y, index): Part => ({
        shapes: [
          disc(26, PALETTE.deep),
          box(52, 18, 9, PALETTE.white, [-46, 0]),
          box(56, 22, 11, PALETTE.sky, [-46, 0]),
        ],
        at: [
          [1.2, PLUS],
          [1.5 + index * 0.1, [PLUS[0], y]],
        ],
        opacity: [
          [1.2, 0],
          [1.4, 100],
          [2.3, 100],
          [2.6, 0],
        ],
      }),
    ),
    { shapes: blueCard(96), at: [70, 130], size: popAt(2.7) },
    { shapes: card(96, PALETTE.green), at: [70, 58] },
    { shapes: card(96, PALETTE.green), at: [70, 94] },
    { shapes: card(96, PALETTE.amber), at: [190, 58] },
    { shapes: [box(40, 7, 3.5, PALETTE.deep)], at: [46, 28] },
    { shapes: [box(40, 7, 3.5, PALETTE.sky)], at: [166, 28] },
    { shapes: frame(112, 150, 12, PALETTE.sky), at: [70, 85] },
    { shapes: frame(112, 150, 12, PALETTE.sky), at: [190, 85] },
  ],
}

// The tasks of a list get their zones, one after the other.

const ZONES = [PALETTE.blue, PALETTE.green, PALETTE.amber]

const unplanned: Scene = {
  width: 400,
  height: 170,
  seconds: 5,
  parts: [
    finger(
      [
        [0.5, [320, 90]],
        [0.9, [298, 42]],
        [1.5, [298, 42]],
        [1.9, [298, 86]],
        [2.5, [298, 86]],
        [2.9, [298, 130]],
        [3.5, [320, 160]],
      ],
      100,
      [
        [0.5, 0],
        [0.8, 45],
        [3.2, 45],
        [3.5, 0],
      ],
    ),
    ...ZONES.flatMap((colour, index): Part[] => {
      const y = 41 + index * 44
      return [
        { shapes: [box(60, 22, 11, colour)], at: [294, y], size: popAt(1.1 + index) },
        { shapes: [box(58, 20, 10, PALETTE.white), box(62, 24, 12, PALETTE.sky)], at: [294, y] },
        { shapes: [box(120, 7, 3.5, PALETTE.sky)], at: [136, y - 6] },
        { shapes: [box(70, 5, 2.5, PALETTE.mist)], at: [111, y + 8] },
      ]
    }),
    ...[63, 107].map((y): Part => ({ shapes: [box(270, 2, 1, PALETTE.mist)], at: [200, y] })),
    { shapes: frame(300, 150, 14, PALETTE.sky), at: [200, 85] },
  ],
}

// Tasks in three places of the app are ticked off, one after the other.

const anywhere: Scene = {
  width: 472,
  height: 163,
  seconds: 11,
  parts: [86, 236, 386].flatMap((x, index): Part[] => [
    { shapes: tick(), at: [x + 46, 46], size: popAt(1.5 + index * 2) },
    { shapes: card(108, [PALETTE.blue, PALETTE.green, PALETTE.amber][index] ?? ''), at: [x, 62] },
    { shapes: [box(80, 6, 3, PALETTE.sky)], at: [x - 10, 94] },
    { shapes: [box(56, 6, 3, PALETTE.mist)], at: [x - 22, 110] },
    { shapes: frame(132, 120, 14, PALETTE.sky), at: [x, 81] },
  ]),
}

// All done: three signs shine, one after the other.

const RAYS = Array.from({ length: 8 }, (_, index) => (index * Math.PI) / 4)

/** Lines that burst out around a sign. */
const rays = (at: Point, second: number, colour: string): Part => ({
  shapes: RAYS.map((angle) => {
    const point = (distance: number): Point => [
      Math.round(Math.cos(angle) * distance),
      Math.round(Math.sin(angle) * distance),
    ]
    return line([point(44), point(56)], { width: 4, colour, drawn: growAt(second) })
  }),
  at,
})

const outline = { width: 4, colour: PALETTE.blue }

const SIGNS = [
  // A list with its ticks.
  [
    ...[-9, 3, 15].map((y) =>
      line(
        [
          [-11, y],
          [11, y],
        ],
        outline,
      ),
    ),
    box(44, 50, 7, PALETTE.white),
    box(52, 58, 11, PALETTE.blue),
  ],
  [
    line(
      [
        [-13, 1],
        [-4, 10],
        [14, -9],
      ],
      { width: 5, colour: PALETTE.green },
    ),
    disc(52, PALETTE.white),
    disc(60, PALETTE.green),
  ],
  // A flag at the finish.
  [
    line(
      [
        [-14, 26],
        [-14, -24],
        [18, -13],
        [-14, -2],
      ],
      { width: 5, colour: PALETTE.amber },
    ),
  ],
]

const finished: Scene = {
  width: 408,
  height: 163,
  seconds: 10,
  parts: SIGNS.flatMap((shapes, index): Part[] => {
    const at: Point = [74 + index * 130, 81]
    const second = 1 + index * 1.5
    const colour = [PALETTE.sky, PALETTE.green, PALETTE.amber][index] ?? ''
    return [{ shapes, at, size: popAt(second) }, rays(at, second + 0.3, colour)]
  }),
}

export const plannerScenes: Record<string, Scene> = {
  'planner/intro': intro,
  'planner/addTask': addTask,
  'planner/unplanned': unplanned,
  'planner/anywhere': anywhere,
  'planner/finished': finished,
}
