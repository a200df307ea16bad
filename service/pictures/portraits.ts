import type { Shape } from './draw'

/** Somebody from the front, in the middle of the picture, as round frames cut it out. */
const portrait = (
  wall: string,
  [skin, hair, shirt]: [string, string, string],
  fringe: number,
): Shape[] => [
  [0, 0, 480, 300, 0, wall],
  [160, 212, 160, 120, 50, shirt],
  [174, 50, 132, 150, 62, hair],
  [216, 180, 48, 50, 20, skin],
  [188, 74, 104, 126, 50, skin],
  [184, 58, 112, fringe, 22, hair],
  [212, 130, 10, 10, 5, '#3f3a3a'],
  [258, 130, 10, 10, 5, '#3f3a3a'],
  [222, 166, 36, 7, 3.5, '#b5594e'],
]

export const portraits: Record<string, Shape[]> = {
  'portrait of Tomás': portrait('#dfeaf2', ['#d9a071', '#3b2a20', '#5a9c63'], 34),
  'portrait of Carys': portrait('#f3e6d8', ['#f2c9a8', '#b5532d', '#41699e'], 46),
}
