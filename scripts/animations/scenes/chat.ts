import type { Moving, Part, Point, Scene } from '../lottie'
import { growAt, popAt } from '../moves'
import { box, bubble, disc, line, PALETTE, person, tick } from '../shapes'

const SIZE = { width: 300, height: 200, seconds: 3 }

const ground: Part = { shapes: [disc(170, PALETTE.haze)], at: [150, 100] }

/** There and back, with a rest at both ends. */
const visit = (from: Point, to: Point): Moving<Point> => [
  [0, from],
  [0.6, from],
  [1.2, to],
  [2.1, to],
  [2.7, from],
]

// Somebody hides behind a card.

const hidden: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: [
        box(56, 6, 3, PALETTE.white, [-14, -8]),
        box(34, 6, 3, PALETTE.sky, [-25, 8]),
        box(116, 60, 14, PALETTE.blue),
      ],
      at: [150, 126],
    },
    { shapes: person(PALETTE.sky), at: visit([150, 74], [150, 126]), size: 125 },
    ground,
  ],
}

// A sign bars the way to somebody.

const blocked: Scene = {
  ...SIZE,
  parts: [
    {
      shapes: [box(18, 5, 2.5, PALETTE.white), disc(34, PALETTE.amber), disc(42, PALETTE.white)],
      at: [178, 126],
      size: popAt(1),
    },
    { shapes: person(PALETTE.sky), at: [150, 100], size: 180 },
    ground,
  ],
}

// A message doesn't reach the other one.

const unavailable: Scene = {
  ...SIZE,
  parts: [
    { shapes: person(PALETTE.blue), at: [70, 100], size: 130 },
    { shapes: person(PALETTE.mist), at: [230, 100], size: 130 },
    ...[124, 150, 176].map(
      (x, index): Part => ({
        shapes: [disc(8, index === 2 ? PALETTE.mist : PALETTE.sky)],
        at: [x, 100],
        size: popAt(0.8 + index * 0.4),
      }),
    ),
    ground,
  ],
}

// Two people get in touch.

const invited: Scene = {
  ...SIZE,
  parts: [
    { shapes: tick(), at: [150, 72], size: popAt(1.7) },
    { shapes: person(PALETTE.blue), at: [78, 104], size: 130 },
    { shapes: person(PALETTE.green), at: [222, 104], size: 130 },
    {
      shapes: [
        line(
          [
            [0, 0],
            [100, 0],
          ],
          { width: 5, colour: PALETTE.sky, drawn: growAt(1) },
        ),
      ],
      at: [100, 104],
    },
    ground,
  ],
}

// A glass looks over an empty bubble.

const glass = [
  disc(34, PALETTE.white),
  disc(46, PALETTE.blue),
  line(
    [
      [16, 16],
      [32, 32],
    ],
    { width: 9, colour: PALETTE.deep },
  ),
]

const notFound: Scene = {
  ...SIZE,
  parts: [
    { shapes: glass, at: visit([176, 116], [122, 96]) },
    {
      shapes: bubble([104, 72, 90], { tail: 'left', ground: PALETTE.sky, text: PALETTE.white }),
      at: [150, 92],
    },
    ground,
  ],
}

// Points down, to what lies below.

const arrow: Scene = {
  width: 120,
  height: 120,
  seconds: 1.6,
  parts: [
    {
      shapes: [
        line(
          [
            [-16, 18],
            [0, 34],
            [16, 18],
          ],
          { width: 7, colour: PALETTE.blue },
        ),
        line(
          [
            [0, -34],
            [0, 32],
          ],
          { width: 7, colour: PALETTE.blue },
        ),
      ],
      at: [
        [0, [60, 52]],
        [0.8, [60, 70]],
        [1.6, [60, 52]],
      ],
    },
  ],
}

export const chatScenes = {
  'chat/hidden': hidden,
  'chat/blocked': blocked,
  'chat/unavailable': unavailable,
  'chat/invited': invited,
  'chat/notFound': notFound,
  'chat/arrow': arrow,
}
