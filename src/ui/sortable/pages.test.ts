import { findPageWith } from './pages'

const columns = [0, 320, 640, 960].map((start) => ({ start, width: 320 }))
const phone = [0, 390, 780].map((start) => ({ start, width: 390 }))

test.each([
  ['a column in view', columns[2], columns, { offset: 0, width: 1024 }, 0],
  ['one that is in view at the very end', columns[2], columns, { offset: 256, width: 1024 }, 256],
  ['one that is cut off at the right', columns[3], columns, { offset: 0, width: 1024 }, 256],
  ['one that is cut off at the left', columns[0], columns, { offset: 256, width: 1024 }, 0],
  ['a page where the list rests between two', phone[1], phone, { offset: 250, width: 390 }, 390],
])('the list scrolls no further than needed for %s', (_name, column, all, seen, offset) => {
  expect(column && findPageWith(column, all, seen)).toBe(offset)
})
