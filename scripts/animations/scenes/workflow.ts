import type { Moving, Part, Point, Scene } from '../lottie'
import { growAt, popAt } from '../moves'
import { box, bubble, disc, line, PALETTE, person, task, tick } from '../shapes'

// The pages of the guide to the columns of a task board.

const SIZE = { width: 400, height: 170, seconds: 3 }

const COLUMNS = [
  { x: 92, colour: PALETTE.amber },
  { x: 200, colour: PALETTE.blue },
  { x: 308, colour: PALETTE.green },
] as const

const ROWS = [56, 88, 120] as const

const column = (x: number, colour: string, size?: Moving<number>): Part[] => [
  { shapes: [box(36, 6, 3, colour)], at: [x - 24, 32], size },
  { shapes: [box(100, 150, 12, PALETTE.mist)], at: [x, 93], size },
]

const row = (x: number, y: number, colour: string, size?: Moving<number>): Part => ({
  shapes: task(84, colour),
  at: [x, y],
  size,
})

/** The round button with a plus. */
const plus = (size: Moving<number>): Part => ({
  shapes: [box(16, 3, 1.5, PALETTE.white), box(3, 16, 1.5, PALETTE.white), disc(38, PALETTE.deep)],
  at: [370, 140],
  size,
})

const pressedAt = (second: number): Moving<number> => [
  [second, 100],
  [second + 0.15, 85],
  [second + 0.3, 100],
]

/** The columns come one after the other, each with its tasks. */
const categories: Scene = {
  ...SIZE,
  parts: [
    plus(pressedAt(0.6)),
    ...COLUMNS.flatMap(({ x, colour }, index) => [
      ...ROWS.slice(index).map((y) => row(x, y - index * 32, colour, popAt(1.1 + index * 0.4))),
      ...column(x, colour, popAt(0.8 + index * 0.4)),
    ]),
  ],
}

/** New tasks join a column. */
const addTasks: Scene = {
  ...SIZE,
  parts: [
    plus(pressedAt(0.6)),
    ...ROWS.map((y, index) => row(200, y, PALETTE.blue, popAt(0.8 + index * 0.5))),
    row(92, ROWS[0], PALETTE.amber),
    row(308, ROWS[0], PALETTE.green),
    ...COLUMNS.flatMap(({ x, colour }) => column(x, colour)),
  ],
}

/** A task opens, with its progress, a picture and an answer. */
const detail: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: [
        line(
          [
            [0, 0],
            [110, 0],
          ],
          { width: 6, colour: PALETTE.green, drawn: growAt(0.9) },
        ),
      ],
      at: [105, 72],
    },
    { shapes: [box(120, 6, 3, PALETTE.haze)], at: [165, 72] },
    {
      shapes: [
        disc(10, PALETTE.amber, [14, -10]),
        line(
          [
            [-20, 12],
            [-6, -4],
            [4, 6],
            [10, 0],
            [20, 12],
          ],
          { width: 4, colour: PALETTE.blue },
        ),
        box(60, 42, 8, PALETTE.sky),
      ],
      at: [135, 114],
      size: popAt(1.3),
    },
    {
      shapes: bubble([52, 34], { tail: 'right', ground: PALETTE.blue, text: PALETTE.white }),
      at: [272, 106],
      size: popAt(1.7),
    },
    {
      shapes: [disc(12, PALETTE.blue, [-105, 0]), box(90, 8, 4, PALETTE.sky, [-45, 0])],
      at: [210, 42],
    },
    { shapes: [box(256, 144, 12, PALETTE.white)], at: [200, 85] },
    { shapes: [box(268, 156, 16, PALETTE.mist)], at: [200, 85] },
  ],
}

/** A press on its circle, and the task is done. */
const complete: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: [disc(26, PALETTE.deep)],
      at: [
        [0.2, [160, 140]],
        [0.8, [112, 92]],
        [1.2, [112, 92]],
        [1.7, [170, 146]],
      ],
      size: [
        [0.8, 100],
        [0.95, 75],
        [1.1, 100],
      ],
      opacity: [
        [0.1, 0],
        [0.4, 45],
        [1.3, 45],
        [1.6, 0],
      ],
    },
    { shapes: tick(), at: [108, 85], size: popAt(1) },
    { shapes: [disc(16, PALETTE.white, [-92, 0]), disc(20, PALETTE.sky, [-92, 0])], at: [200, 85] },
    { shapes: [box(130, 8, 4, PALETTE.sky)], at: [200, 85] },
    { shapes: [box(236, 46, 12, PALETTE.white)], at: [200, 85] },
    ...[37, 133].map((y): Part => ({ shapes: task(236, PALETTE.amber), at: [200, y] })),
    { shapes: [box(268, 156, 16, PALETTE.mist)], at: [200, 85] },
  ],
}

const TEAM: readonly { at: Point; colour: string; second: number }[] = [
  { at: [60, 85], colour: PALETTE.amber, second: 0.7 },
  { at: [340, 44], colour: PALETTE.green, second: 1.1 },
  { at: [340, 126], colour: PALETTE.deep, second: 1.5 },
]

/** People join, and each has a task. */
const team: Scene = {
  ...SIZE,
  parts: [
    ...TEAM.map(
      ({ at, colour, second }): Part => ({
        shapes: person(colour),
        at,
        size: popAt(second),
      }),
    ),
    ...TEAM.map(
      ({ colour }, index): Part => ({
        shapes: task(120, colour),
        at: [200, 45 + index * 40],
      }),
    ),
    { shapes: [box(150, 140, 14, PALETTE.mist)], at: [200, 85] },
  ],
}

export const workflowScenes = {
  'workflow/categories': categories,
  'workflow/addTasks': addTasks,
  'workflow/detail': detail,
  'workflow/complete': complete,
  'workflow/team': team,
}
