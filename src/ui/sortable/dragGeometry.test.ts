import { findColumn, findEdge } from './dragGeometry'

const list = { left: 0, top: 100, right: 400, bottom: 700 }

test.each([
  ['the middle', { x: 200, y: 400 }, null],
  ['the top', { x: 200, y: 130 }, { direction: 'UP', offset: -18 }],
  ['below the list', { x: 200, y: 800 }, { direction: 'DOWN', offset: 148 }],
  ['the left side', { x: 40, y: 400 }, { direction: 'LEFT', offset: -8 }],
  ['the right side', { x: 390, y: 400 }, { direction: 'RIGHT', offset: 38 }],
  ['the upper right corner', { x: 399, y: 101 }, { direction: 'UP', offset: -47 }],
  ['the lower left corner', { x: 1, y: 699 }, { direction: 'DOWN', offset: 47 }],
])('a finger at %s', (_name, finger, edge) => {
  expect(findEdge(list, finger)).toEqual(edge)
})

// Three columns of 400 on a list that shows the second.
const middles = [-200, 200, 600]

test.each([
  ['straight down', 7, 7, 1],
  ['a little to the right', 50, 50, 1],
  ['until its right side passes the next middle', 210, 210, 2],
  ['far beyond the last column', 2000, 2000, 2],
  ['a little to the left', -50, -50, 1],
  ['until its left side passes the last middle', -210, -210, 0],
  ['to the left where all columns are left of it', -50, 700, 2],
])('a row of 400 that moves %s', (_name, dx, left, column) => {
  expect(findColumn({ dx, left, right: left + 400, middles, startColumn: 1 })).toBe(column)
})

test('a row that is left of every column stays in the one where it began', () => {
  expect(findColumn({ dx: 20, left: -900, right: -500, middles, startColumn: 1 })).toBe(1)
})
