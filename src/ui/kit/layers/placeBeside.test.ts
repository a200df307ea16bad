import { placeBeside } from './placeBeside'

const WINDOW = { x: 0, y: 24, width: 400, height: 776 }
const button = (x: number, y: number) => ({ x, y, width: 40, height: 40 })

test.each([
  ['under its trigger', button(16, 100), 300, 'start', { left: 16, top: 140 }],
  ['above it near the lower edge', button(16, 700), 300, 'start', { left: 16, top: 400 }],
  ['in line with the end of a trigger at the right', button(352, 100), 300, 'end', { left: 192 }],
  ['inside the window whatever is asked', button(380, 100), 300, 'start', { left: 192 }],
  ['cut to the greater room', button(16, 300), 2000, 'start', { top: 340, maxHeight: 452 }],
] as const)('%s', (_, anchor, height, align, expected) => {
  expect(placeBeside(anchor, { width: 200, height }, WINDOW, align)).toMatchObject(expected)
})
