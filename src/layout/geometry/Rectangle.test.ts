import { Point } from './Point'
import { Rectangle } from './Rectangle'

test('only a rectangle without place and size is empty, or one with what is no number', () => {
  expect([new Rectangle(), new Rectangle(5, 7)].map((each) => each.isEmpty())).toEqual([
    true,
    false,
  ])
  const rectangle = new Rectangle(1, 2, Number.NaN, null)
  expect(rectangle).toMatchObject({ width: 0, height: 0 })
  rectangle.setRect(1, 2, Number.NaN, 0)
  expect(rectangle.isEmpty()).toBe(true)
})

test('bounds grow by points and rectangles, and hold the place that they were made from', () => {
  const bounds = new Rectangle(0, 0)
  bounds.addPointXY(30, 40)
  bounds.add(new Rectangle(-10, 20, 5, 50))
  bounds.add(null)
  bounds.addPoint(undefined)
  expect(bounds).toMatchObject({ x: -10, y: 0, width: 40, height: 70 })
  bounds.grow(5)
  expect(bounds).toMatchObject({ x: -15, y: -5, width: 50, height: 80 })
})

test('edges count as inside', () => {
  const rectangle = new Rectangle(0, 0, 100, 60)
  expect([rectangle.contains(100, 60), rectangle.contains(100.5, 60)]).toEqual([true, false])
  expect(rectangle.intersects(new Rectangle(100, 60, 5, 5))).toBe(true)
  expect(rectangle.intersects(new Rectangle(0, 61, 5, 5))).toBe(false)
})

test('a point equals a rectangle that starts there, but not the other way round', () => {
  const rectangle = new Rectangle(1, 2, 3, 4)
  expect(rectangle.equals(rectangle.getPoint())).toBe(false)
  expect(new Point(1, 2).equals(rectangle)).toBe(true)
  expect(rectangle.equals(new Rectangle(1, 2, 3, 4))).toBe(true)
})

test.each([
  ['leaves through the right side', [50, 30, 200, 30], 50],
  [
    'passes through from the left, but leaves over the top',
    [-30, 30, 50, -10],
    40 * Math.hypot(1, 0.5) + 20 * Math.hypot(1, 0.5),
  ],
  ['stays inside', [10, 10, 20, 20], 0],
  ['passes by', [-10, 0, -10, 60], 0],
])('a line that %s', (_, [x1, y1, x2, y2], distance) => {
  const rectangle = new Rectangle(0, 0, 100, 60)
  expect(rectangle.intersectsLineDistance(x1, y1, x2, y2)).toBeCloseTo(distance)
  expect(rectangle.intersectLine(x1, y1, x2, y2)).toBe(distance > 0)
})
