import { join } from '../join'
import type { Part, Point, Scene } from '../lottie'
import { popAt } from '../moves'
import { box, bubble, PALETTE, person, task, tick } from '../shapes'

const SIZE = { width: 400, height: 170, seconds: 3 }

// The mind map: its branches grow one after the other.

const BRANCHES: readonly { at: Point; colour: string; second: number }[] = [
  { at: [318, 38], colour: PALETTE.blue, second: 0.7 },
  { at: [318, 132], colour: PALETTE.amber, second: 1 },
  { at: [82, 132], colour: PALETTE.green, second: 1.3 },
  { at: [82, 38], colour: PALETTE.blue, second: 1.6 },
]

const CENTRE: Point = [200, 85]

type Branch = (typeof BRANCHES)[number]

const drawIdea = ({ at, second }: Branch): Part => ({
  shapes: [box(42, 6, 3, PALETTE.sky), box(78, 30, 15, PALETTE.white)],
  at,
  size: popAt(second + 0.25),
})

const drawConnection = ({ at, colour, second }: Branch): Part =>
  join({ from: CENTRE, to: at, width: 5, colour, second })

const mindMap: Scene = {
  ...SIZE,
  parts: [
    { shapes: [box(46, 8, 4, PALETTE.white), box(92, 42, 21, PALETTE.blue)], at: CENTRE },
    ...BRANCHES.map(drawIdea),
    ...BRANCHES.map(drawConnection),
  ],
}

// The chat: an answer comes after a question.

const chat: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: bubble([86, 56], { tail: 'left', ground: PALETTE.white, text: PALETTE.sky }),
      at: [180, 48],
      size: popAt(0.7),
    },
    {
      shapes: bubble([110], { tail: 'right', ground: PALETTE.blue, text: PALETTE.white }),
      at: [222, 120],
      size: popAt(1.5),
    },
    { shapes: person(PALETTE.sky), at: [84, 56] },
    { shapes: person(PALETTE.deep), at: [330, 120] },
  ],
}

// The workflow: a task moves from list to list until it is done.

const COLUMNS: readonly { x: number; colour: string; tasks: readonly number[] }[] = [
  { x: 92, colour: PALETTE.amber, tasks: [88, 120] },
  { x: 200, colour: PALETTE.blue, tasks: [88] },
  { x: 308, colour: PALETTE.green, tasks: [88, 120] },
]

const workflow: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: tick(),
      at: [340, 46],
      size: [
        [1.9, 0],
        [2.15, 115],
        [2.3, 100],
      ],
      opacity: [
        [0, 0],
        [1.8, 0],
        [1.9, 100],
        [2.5, 100],
        [2.7, 0],
      ],
    },
    {
      shapes: task(84, PALETTE.blue),
      at: [
        [0, [92, 56]],
        [0.4, [92, 56]],
        [0.9, [200, 56]],
        [1.3, [200, 56]],
        [1.8, [308, 56]],
        [2.7, [308, 56]],
        [2.74, [92, 56]],
      ],
      size: [
        [0.2, 100],
        [0.4, 108],
        [0.9, 108],
        [1.1, 100],
        [1.2, 100],
        [1.35, 108],
        [1.8, 108],
        [2, 100],
      ],
      opacity: [
        [2.5, 100],
        [2.7, 0],
        [2.75, 0],
        [2.95, 100],
      ],
    },
    ...COLUMNS.flatMap(({ x, colour, tasks }): Part[] => [
      ...tasks.map((y): Part => ({ shapes: task(84, colour), at: [x, y] })),
      { shapes: [box(36, 6, 3, colour)], at: [x - 24, 32] },
      { shapes: [box(100, 150, 12, PALETTE.mist)], at: [x, 93] },
    ]),
  ],
}

export const helpScenes = {
  'help/mindMap': mindMap,
  'help/chat': chat,
  'help/workflow': workflow,
}
