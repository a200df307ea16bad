import { type Frame, fitFrame, moveCorner, moveFrame, WHOLE } from './frame'

const round = (frame: Frame) => Object.values(frame).map((side) => Math.round(side * 100) / 100)

test('a frame never leaves the picture, and no corner passes the opposite one', () => {
  const small = moveCorner(WHOLE, { x: 'right', y: 'bottom' }, -0.5, -0.5)
  expect(round(small)).toEqual([0, 0, 0.5, 0.5])
  expect(round(moveFrame(small, 0.2, 9))).toEqual([0.2, 0.5, 0.7, 1])
  expect(round(moveFrame(small, -1, 0.1))).toEqual([0, 0.1, 0.5, 0.6])
  expect(round(moveCorner(small, { x: 'left', y: 'top' }, 9, -9))).toEqual([0.4, 0, 0.5, 0.5])
})

test('a frame with a proportion keeps it, and stays on the picture', () => {
  const wide = fitFrame(0.5)
  expect(round(wide)).toEqual([0.25, 0, 0.75, 1])
  const small = moveCorner(wide, { x: 'right', y: 'bottom' }, -0.2, 0, 0.5)
  expect(round(small)).toEqual([0.25, 0, 0.55, 0.6])
  expect(round(moveCorner(small, { x: 'left', y: 'bottom' }, -9, 9, 0.5))).toEqual([
    0.05, 0, 0.55, 1,
  ])
  expect(round(moveCorner(small, { x: 'left', y: 'top' }, 9, 9, 0.5))).toEqual([
    0.45, 0.4, 0.55, 0.6,
  ])
})
