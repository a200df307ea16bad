import type { Shape } from './draw'
import { drawings } from './drawings'
import { places } from './places'
import { portraits } from './portraits'

/** A wall and a floor in two tones. */
const room = (wall: string, floor: string): Shape[] => [
  [0, 0, 480, 300, 0, wall],
  [0, 232, 480, 80, 0, floor],
]

/** The pictures of the demo data: calm scenes of round shapes. */
export const scenes: Record<string, Shape[]> = {
  ...places,
  ...drawings,
  ...portraits,
  chair: [
    ...room('#dfeaf2', '#c3d6e4'),
    [330, 40, 76, 76, 38, '#ffd991'],
    [150, 78, 130, 130, 34, '#41699e'],
    [138, 158, 156, 52, 22, '#3d84a7'],
    [152, 204, 14, 56, 6, '#8a5a34'],
    [266, 204, 14, 56, 6, '#8a5a34'],
  ],
  sideboard: [
    ...room('#f3e6d8', '#dfc7ad'),
    [84, 128, 312, 104, 14, '#b07a4a'],
    [98, 142, 90, 76, 8, '#c8925f'],
    [195, 142, 90, 76, 8, '#c8925f'],
    [292, 142, 90, 76, 8, '#c8925f'],
    [104, 230, 12, 34, 5, '#7c5230'],
    [364, 230, 12, 34, 5, '#7c5230'],
    [300, 78, 46, 50, 18, '#5a9c63'],
    [310, 104, 26, 26, 6, '#f7f2ea'],
  ],
  table: [
    ...room('#e6efe2', '#c9dac2'),
    [120, 142, 240, 20, 10, '#c8925f'],
    [146, 158, 13, 100, 6, '#8a5a34'],
    [321, 158, 13, 100, 6, '#8a5a34'],
    [214, 100, 52, 44, 16, '#ea8343'],
  ],
  boathouse: [
    [0, 0, 480, 300, 0, '#cfe6f1'],
    [350, 36, 60, 60, 30, '#fff3d0'],
    [-60, 150, 320, 200, 100, '#8fbf9a'],
    [220, 170, 360, 200, 100, '#77ad86'],
    [168, 112, 150, 110, 10, '#c0574a'],
    [216, 150, 54, 72, 8, '#7d342c'],
    [0, 218, 480, 90, 0, '#5b9fbe'],
    [60, 244, 120, 6, 3, '#8cc3da'],
    [290, 262, 140, 6, 3, '#8cc3da'],
  ],
  party: [
    ...room('#3f3a63', '#2e2a4b'),
    ...['#ffd991', '#fe8f9f', '#92eff5', '#a1ff80', '#ffd991', '#f7abea'].map(
      (color, at): Shape => [30 + at * 74, 46 + (at % 2) * 22, 42, 42, 21, color],
    ),
    [90, 176, 300, 18, 9, '#c8925f'],
    [130, 136, 40, 40, 10, '#f7f2ea'],
    [220, 126, 50, 50, 12, '#e95048'],
    [316, 140, 36, 36, 10, '#f7cf33'],
  ],
}
