import { findOpening } from './findOpening'

const PHONE = { width: 360, height: 700 }

const note = (x: number, y: number) => ({ x, y, width: 280, height: 200 })

const arrow = (x: number, y: number) => ({
  ...note(x, y),
  ends: { from: { x, y }, to: { x: x + 280, y: y + 200 } },
})

const ROW = [note(0, 0), note(300, 0), note(600, 0)]

test.each([
  ['in the middle of all', ROW, [440, 100], 0.36],
  ['between items at its sides', [note(-200, 0), note(1520, 600)], [800, 400], 0.18],
  ['as if it weren’t there when one lies far away', [...ROW, note(90_000, 0)], [440, 100], 0.36],
  ['where most of a high one stands', [note(0, 9000), note(0, 0), note(0, 300)], [140, 250], 0.72],
  [
    'at what has a usual size',
    [...ROW, { ...note(-50_000, -50_000), width: 100_000, height: 100_000 }],
    [440, 100],
    0.36,
  ],
  ['at an arrow where there is nothing else', [arrow(0, 0), arrow(0, 9000)], [140, 100], 1],
])('a whiteboard opens %s', (_, items, [x, y], scale) => {
  expect(findOpening(items, PHONE)).toEqual({ centre: { x, y }, scale })
})
