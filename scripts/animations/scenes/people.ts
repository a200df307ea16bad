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

// A letter flies to somebody, who is then part of it.

const letter = [
  line(
    [
      [-22, -12],
      [0, 4],
      [22, -12],
    ],
    { width: 3, colour: PALETTE.sky },
  ),
  box(56, 38, 6, PALETTE.white),
  box(62, 44, 9, PALETTE.blue),
]

const inviteSent: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: tick(),
      at: [264, 62],
      size: [
        [0, 0],
        [1.5, 0],
        [1.75, 108],
        [1.9, 100],
      ],
    },
    {
      shapes: letter,
      at: [
        [0, [92, 96]],
        [0.3, [92, 96]],
        [1.4, [208, 80]],
      ],
      size: [
        [0, 100],
        [1.1, 100],
        [1.5, 0],
      ],
    },
    { shapes: person(PALETTE.deep), at: [44, 88] },
    {
      shapes: person(PALETTE.green),
      at: [248, 84],
      size: [
        [0, 100],
        [1.4, 100],
        [1.6, 115],
        [1.9, 100],
      ],
    },
    {
      shapes: [
        line(
          [
            [0, 0],
            [156, -4],
          ],
          { width: 4, colour: PALETTE.mist },
        ),
      ],
      at: [70, 88],
    },
  ],
}

// Points at the button beside it.

const TIP: Point = [88, 34]

const arrow: Scene = {
  width: 96,
  height: 64,
  seconds: 2,
  parts: [
    {
      shapes: [
        line(
          [
            [-12, -11],
            [0, 0],
            [-13, 9],
          ],
          { width: 4, colour: PALETTE.blue },
        ),
        line(
          [
            [-80, -26],
            [0, 0],
          ],
          {
            width: 4,
            colour: PALETTE.blue,
            leave: [
              [6, 34],
              [0, 0],
            ],
            enter: [
              [0, 0],
              [-34, 4],
            ],
          },
        ),
      ],
      at: [
        [0, TIP],
        [0.5, [TIP[0] - 8, TIP[1]]],
        [1, TIP],
        [1.5, [TIP[0] - 8, TIP[1]]],
        [2, TIP],
      ],
    },
  ],
}

export const peopleScenes = {
  'people/inviteSent': inviteSent,
  'people/arrow': arrow,
  'help/people/talk': talk,
  'help/people/gather': gather,
  'help/people/archive': archive,
}
