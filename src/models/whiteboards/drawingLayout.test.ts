import { calculateAnnotationLayout, calculateShapeLayout } from './drawingLayout'

const object = (
  type: string,
  [left, top, width, height, strokeWidth]: (number | undefined)[],
  more = {},
) => ({ type, left, top, width, height, strokeWidth, ...more }) as never

test.each([
  ['a plain object', object('rect', [10, 20, 100, 50, 2]), [9, 19, 104, 54]],
  ['corners', object('triangle', [0, 0, 60, 40, 6]), [-4, -4, 74, 54]],
  ['corners without a line', object('triangle', [0, 0, 60, 40]), [-1, -1, 62, 42]],
  ['a star, which is square', object('star', [0, 0, 100, 80, 4]), [3, -7, 98, 98]],
  ['an arrow, placed by its centre', object('arrow', [50, 50, 100, 10, 2]), [-3, 42, 106, 16]],
  [
    'the heads of an arrow',
    object('arrow', [50, 50, 100, 10, 2], { startArrowSize: 8, endArrowSize: 10 }),
    [-12, 33, 124, 34],
  ],
])('a drawing has room for %s', (_, drawn, [x, y, width, height]) => {
  expect(calculateShapeLayout({ objects: [drawn] })).toEqual({ x, y, width, height })
})

test('a drawing is as large as all its objects together', () => {
  const objects = [object('path', [10, 20, 100, 50, 4]), object('path', [150, -10, 20, 20])]
  const hidden = object('path', [900, 900, 10, 10], { opacity: 0 })
  expect(calculateAnnotationLayout({ objects: [...objects, hidden] })).toEqual({
    width: 160,
    height: 84,
  })
  expect(calculateAnnotationLayout({ objects: [hidden] })).toEqual({ width: 0, height: 0 })
  expect(calculateShapeLayout({ objects })).toEqual({ x: 9, y: -11, width: 162, height: 86 })
})

test.each([null, {}, { objects: [] }])('%j draws nothing', (data) => {
  const nothing = { x: 0, y: 0, width: 0, height: 0 }
  expect(calculateAnnotationLayout(data)).toEqual(nothing)
  expect(calculateShapeLayout(data)).toEqual(nothing)
})
