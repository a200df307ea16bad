import type { Bounds } from '../attributeTypes'
import { getOverlap } from './findDropTarget'
import { findNearestPlace } from './findNearestPlace'

const box = (x: number, y: number, width = 280, height = 180): Bounds => ({ x, y, width, height })

const item = box(0, 0)

test.each<[string, Bounds[], [x: number, y: number]]>([
  ['nothing lies there', [], [0, 0]],
  ['others only touch it', [box(280, 0), box(0, -180)], [0, 0]],
  ['another one lies there', [box(0, 0)], [0, 200]],
  ['there is more room above', [box(0, 40)], [0, -160]],
  ['there is more room beside', [box(-200, -500, 280, 1000)], [100, 0]],
  ['it just fits between two', [box(0, 0), box(0, 400)], [0, 200]],
  ['the gap is too small', [box(0, 0), box(0, 399)], [0, -200]],
  [
    'others lie all around',
    [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => box(x * 300, y * 200))),
    [0, 400],
  ],
  [
    'it lies in a large section, with what stands there',
    [box(-900, -100, 2000, 400), box(0, 250)],
    [0, -300],
  ],
])('where a new item lies when %s', (_, others, [x, y]) => {
  expect(findNearestPlace(item, others)).toEqual({ x, y })
})

test('on a full board it lies nowhere else than in the nearest gap', () => {
  // The same each time.
  let seed = 7
  const next = (below: number) => {
    seed = (seed * 16807) % 2147483647
    return seed % below
  }
  const others = Array.from({ length: 300 }, () =>
    box(next(4000) - 2000, next(3000) - 1500, 60 + next(300), 60 + next(300)),
  )
  const { x, y } = findNearestPlace(item, others)
  const isFree = (place: Bounds) => others.every((other) => getOverlap(place, other) === 0)
  expect(isFree(box(x, y))).toBe(true)
  const way = Math.hypot(x, y)
  const around = { width: 280 + 40, height: 180 + 40 }
  for (let at = -way; at < way; at += 9) {
    for (let down = -way; down < way; down += 9) {
      const isNearer = Math.hypot(at, down) < way - 1
      expect(isNearer && isFree({ x: at - 20, y: down - 20, ...around })).toBe(false)
    }
  }
})
