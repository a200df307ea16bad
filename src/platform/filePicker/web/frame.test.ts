import { type Frame, moveCorner, moveFrame, WHOLE } from './frame'

const round = (frame: Frame) => Object.values(frame).map((side) => Math.round(side * 100) / 100)

test('a frame never leaves the picture, and no corner passes the opposite one', () => {
  const small = moveCorner(WHOLE, { x: 'right', y: 'bottom' }, -0.5, -0.5)
  expect(round(small)).toEqual([0, 0, 0.5, 0.5])
  expect(round(moveFrame(small, 0.2, 9))).toEqual([0.2, 0.5, 0.7, 1])
  expect(round(moveFrame(small, -1, 0.1))).toEqual([0, 0.1, 0.5, 0.6])
  expect(round(moveCorner(small, { x: 'left', y: 'top' }, 9, -9))).toEqual([0.4, 0, 0.5, 0.5])
})
