import { getBoxPath, getPointOnSuperEllipse } from './boxPaths'
import { roundPathCorners } from './roundPathCorners'

const ROUNDED =
  'M 16 0 L 114,0 A 16,16 0 0 1 130,16 L 130,64 A 16,16 0 0 1 114,80 L 16,80 A 16,16 0 0 1 0,64 L 0,16 A 16,16 0 0 1 16,0 Z'

test.each([
  ['rounded', 130, 80, ROUNDED],
  ['none', 130, 80, ROUNDED],
  ['parallelogram', 130, 80, ROUNDED],
  [null, undefined, undefined, ROUNDED],
  ['box', 130, 80, 'M 0 0 L 130,0 L 130,80 L 0,80 z'],
  [
    'stadium',
    80,
    130,
    'M 40,0 A 40,40 0 0 1 80,40 L 80,90 A 40,40 0 0 1 40,130 A 40,40 0 0 1 0,90 L 0,40 A 40,40 0 0 1 40,0 z',
  ],
  [
    'stadium',
    130,
    80,
    'M 40,0 L 90,0 A 40,40 0 0 1 130,40 A 40,40 0 0 1 90,80 L 40,80 A 40,40 0 0 1 0,40 A 40,40 0 0 1 40,0 z',
  ],
  [
    'bulge',
    130,
    80,
    'M 6 8 C 21.666666666666668 -3 108.33333333333334 -3 124 8 C 132 13.333333333333334 132 66.66666666666667 124 72 C 108.33333333333334 83 21.666666666666668 83 6 72 C -2 66.66666666666667 -2 13.333333333333334 6 8 Z',
  ],
])('the outline of %s at %s × %s', (shape, width, height, path) => {
  expect(getBoxPath(shape, width, height, 123456)).toBe(path)
})

test('an oval runs from its left end over the top', () => {
  const path = getBoxPath('oval', 130, 80, 123456)
  expect(path.startsWith('M 0,40 L ')).toBe(true)
  expect(path.split(' L ')).toHaveLength(45)
  expect(getPointOnSuperEllipse(undefined, undefined, Math.PI / 2)).toEqual({
    x: expect.closeTo(65, 3),
    y: 0,
  })
})

test('a speech bubble has a tail below it, unless it is too narrow', () => {
  const path = getBoxPath('speech', 130, 80, 123456)
  expect(path).toMatch(
    / L 23\.57\d*,79\.54\d* L 7\.79\d*,87\.54\d* Q 0\.79\d* 89\.54\d*, 2\.79\d* 83\.54\d* L /,
  )
  expect(getBoxPath('speech', 90, 80, 123456)).toMatch(/^M [^Q]*\d Z$/)
})

test('the bumps of a cloud go around the box, just outside of it with their controls', () => {
  const path = getBoxPath('cloud', 130, 80, 123456)
  expect(path).toMatch(/^M 9,40C .* 9 40 Z$/)
  expect(path.split('C')).toHaveLength(14)
  const numbers = path.match(/-?[\d.]+/g)?.map(Number) ?? []
  const xs = numbers.filter((_, index) => index % 2 === 0)
  expect([Math.min(...xs), Math.max(...xs)]).toEqual([
    expect.closeTo(-1.32, 1),
    expect.closeTo(131.24, 1),
  ])
})

test.each([5, 20, 30, 35, 40])('a cloud of %s pixels can be drawn', (size) => {
  expect(getBoxPath('cloud', size, size, 123456)).not.toContain('NaN')
})

test.each([
  [10, false],
  [0.1, true],
])(
  'the corners of a closed path are rounded by %s, the one at its start too',
  (radius, isFraction) => {
    expect(roundPathCorners('M 0 0 L 100 0 L 100 100 L 0 100 Z', radius, isFraction)).toBe(
      'M 10 0 L 90 0 C 95 0 100 5 100 10 L 100 90 C 100 95 95 100 90 100 L 10 100 C 5 100 0 95 0 90 L 0 10 C 0 5 5 0 10 0 Z ',
    )
  },
)

test('a corner takes no more than the whole of a line, and ends of open paths stay', () => {
  expect(roundPathCorners('M0,0 L 100,0 L 100,10', 50, false)).toBe(
    'M 0 0 L 50 0 C 75 0 100 5 100 10 L 100 10 ',
  )
})
