import type { Part, Point, Scene } from '../lottie'
import { growAt, popAt } from '../moves'
import { box, bubble, disc, line, PALETTE, person, task, tick } from '../shapes'

const SIZE = { width: 300, height: 170, seconds: 3 }

// Two people talk, and one sends a task along.

const talk: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: bubble([58], { tail: 'left', ground: PALETTE.mist, text: PALETTE.white }),
      at: [122, 32],
      size: popAt(0.7),
    },
    {
      shapes: bubble([72, 44], { tail: 'right', ground: PALETTE.blue, text: PALETTE.white }),
      at: [174, 80],
      size: popAt(1.2),
    },
    {
      shapes: [...task(96, PALETTE.green), box(104, 34, 11, PALETTE.sky)],
      at: [130, 136],
      size: popAt(1.8),
    },
    { shapes: person(PALETTE.sky), at: [44, 40] },
    { shapes: person(PALETTE.deep), at: [262, 88] },
  ],
}

// More and more people gather around a piece of work.

const GUESTS: readonly { at: Point; ground: string; second: number }[] = [
  { at: [52, 44], ground: PALETTE.sky, second: 0.7 },
  { at: [248, 44], ground: PALETTE.deep, second: 1 },
  { at: [52, 128], ground: PALETTE.green, second: 1.3 },
  { at: [248, 128], ground: PALETTE.amber, second: 1.6 },
]

const MIDDLE: Point = [150, 86]

const gather: Scene = {
  ...SIZE,
  parts: [
    { shapes: tick(), at: [190, 56], size: popAt(2.1) },
    { shapes: task(68, PALETTE.blue), at: [150, 72] },
    { shapes: task(68, PALETTE.amber), at: [150, 104] },
    { shapes: [box(88, 82, 14, PALETTE.blue)], at: [150, 88] },
    ...GUESTS.map(
      ({ at, ground, second }): Part => ({ shapes: person(ground), at, size: popAt(second) }),
    ),
    ...GUESTS.map(({ at: [x, y], second }): Part => {
      const way: Point = [x - MIDDLE[0], y - MIDDLE[1]]
      const drawn = growAt(second + 0.2)
      return {
        shapes: [line([[0, 0], way], { width: 4, colour: PALETTE.mist, drawn })],
        at: MIDDLE,
      }
    }),
  ],
}

// Finished tasks go into their box.

const archive: Scene = {
  ...SIZE,
  parts: [
    { shapes: [box(40, 8, 4, PALETTE.white), box(132, 56, 12, PALETTE.blue)], at: [150, 130] },
    ...[0, 0.7].map(
      (delay): Part => ({
        shapes: [...tick([36, 0]), ...task(104, PALETTE.green), box(110, 32, 10, PALETTE.sky)],
        at: [
          [0, [150, 30 + delay * 60]],
          [1.1 - delay, [150, 30 + delay * 60]],
          [1.7 - delay, [150, 130]],
          [2.3, [150, 130]],
          [2.34, [150, 20 + delay * 60]],
          [2.9, [150, 30 + delay * 60]],
        ],
        opacity: [
          [1.65 - delay, 100],
          [1.7 - delay, 0],
          [2.4, 0],
          [2.8, 100],
        ],
      }),
    ),
    { shapes: [box(150, 22, 8, PALETTE.deep)], at: [150, 104] },
    { shapes: [disc(150, PALETTE.haze)], at: [150, 88] },
  ],
}

export const peopleScenes = {
  'help/people/talk': talk,
  'help/people/gather': gather,
  'help/people/archive': archive,
}
