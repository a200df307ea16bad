import type { Shape } from './draw'
import { arc, stroke } from './strokes'

const paper: Shape = [0, 0, 480, 300, 0, '#ffffff']

const INK = '#41699e'

const box = (x: number, y: number, width: number, height: number): Shape[] =>
  stroke(INK, 4, [x, y], [x + width, y], [x + width, y + height], [x, y + height], [x, y])

/** What people have drawn on whiteboards. */
export const drawings: Record<string, Shape[]> = {
  'floor plan': [
    paper,
    ...box(40, 40, 400, 220),
    ...stroke(INK, 4, [200, 40], [200, 150]),
    ...stroke(INK, 4, [200, 200], [200, 260]),
    ...stroke('#ea8343', 3, ...arc(200, 200, 50, 0.75, 1)),
    [70, 70, 90, 40, 8, '#fbe199'],
    [260, 80, 140, 30, 8, '#a1d6ff'],
    [300, 170, 60, 60, 30, '#caf0b3'],
  ],
  steps: [
    paper,
    ...['#a1d6ff', '#fbe199', '#caf0b3'].flatMap((color, at): Shape[] => [
      [30 + at * 155, 110, 110, 80, 14, color],
    ]),
    ...stroke(INK, 4, [144, 150], [180, 150], [170, 142], [180, 150], [170, 158]),
    ...stroke(INK, 4, [299, 150], [335, 150], [325, 142], [335, 150], [325, 158]),
  ],
  circle: [paper, ...stroke('#f24e54', 8, ...arc(240, 150, 120, 0, 1))],
  triangle: [paper, ...stroke('#f5b500', 8, [240, 30], [390, 270], [90, 270], [240, 30])],
  pointer: [paper, ...stroke(INK, 8, [60, 250], [410, 60], [360, 62], [410, 60], [388, 104])],
  underline: [
    paper,
    ...stroke('#f24e54', 6, [50, 150], [130, 140], [240, 156], [340, 142], [430, 150]),
    ...stroke('#f24e54', 6, [90, 180], [210, 172], [390, 182]),
  ],
}
