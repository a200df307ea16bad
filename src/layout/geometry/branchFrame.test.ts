import {
  absoluteToRelativePoint,
  absoluteToRelativePoints,
  relativeToAbsolutePoints,
} from './branchFrame'

/** Stored points must mean the same in all versions. */
test.each([
  ['on the end', { x: 300, y: 100 }, { x: 1, y: 0 }],
  ['below the middle', { x: 200, y: 150 }, { x: 0.5, y: 0.25 }],
  ['behind and above the start', { x: 0, y: 0 }, { x: -0.5, y: -0.5 }],
])('a point %s of a line that runs right', (_, { x, y }, stored) => {
  const [start, end] = [
    { x: 100, y: 100 },
    { x: 300, y: 100 },
  ]
  expect(absoluteToRelativePoint(start, end, x, y)).toEqual(stored)
})

test('stored points turn and stretch with their line', () => {
  const stored = absoluteToRelativePoints({ x: 0, y: 0 }, { x: 100, y: 0 }, [{ x: 50, y: 20 }])
  const [point] = relativeToAbsolutePoints(10, 10, 0, 200, 200, stored)
  expect(point).toMatchObject({ x: -30, y: 110 })
})

test('a point comes back where it was', () => {
  const [start, end, point] = [
    { x: 12.5, y: -7 },
    { x: -311, y: 96.25 },
    { x: 44.4, y: 1000 },
  ]
  const [dx, dy] = [end.x - start.x, end.y - start.y]
  const stored = absoluteToRelativePoints(start, end, [point])
  const [back] = relativeToAbsolutePoints(start.x, start.y, dx, dy, Math.hypot(dx, dy), stored)
  expect([back.x, back.y]).toEqual([expect.closeTo(44.4, 9), expect.closeTo(1000, 9)])
  expect(relativeToAbsolutePoints(1, 2, 0, 0, 0, stored)).toEqual([
    expect.objectContaining({ x: 1, y: 2 }),
  ])
})
