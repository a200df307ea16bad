import { coveredHeight } from './coveredHeight'

test.each([
  ['the whole screen, with a bar of buttons', { height: 300, screenY: 452 }, 348],
  ['the upper half, which the keyboard leaves free', { height: 0, screenY: 400 }, 0],
  ['the upper two thirds, which it reaches into', { height: 40, screenY: 500 }, 40],
  ['a screen that was just turned upright', { height: 300, screenY: 900 }, 300],
  ['a keyboard that floats', { height: -24, screenY: 776 }, 0],
])('%s', (_, keyboard, covered) => {
  expect(coveredHeight(keyboard, 800)).toBe(covered)
})
