import { AutoScroll } from './AutoScroll'

let frames: (() => void)[] = []
const showFrame = () => {
  const due = frames
  frames = []
  for (const frame of due) frame()
}

beforeEach(() => {
  frames = []
  globalThis.requestAnimationFrame = (frame) => frames.push(frame as () => void)
  globalThis.cancelAnimationFrame = () => {
    frames = []
  }
})

test('scrolling gets faster up to a limit, and stops at once', () => {
  const scroll = jest.fn()
  const scroller = new AutoScroll(scroll)
  scroller.startAutoScroll({ direction: 'DOWN', offset: 200 })
  // The finger trembles.
  for (let move = 0; move < 5; move += 1) {
    scroller.startAutoScroll({ direction: 'DOWN', offset: 48 })
  }
  expect(scroll.mock.calls).toEqual([['DOWN', 1]])
  showFrame()
  expect(scroll).toHaveBeenLastCalledWith('DOWN', 1.2)
  for (let frame = 0; frame < 30; frame += 1) showFrame()
  expect(scroll).toHaveBeenLastCalledWith('DOWN', 32)

  scroller.stopAutoScroll()
  scroll.mockClear()
  showFrame()
  expect(scroll).not.toHaveBeenCalled()
  scroller.startAutoScroll({ direction: 'UP', offset: -1 })
  expect(scroll).toHaveBeenCalledWith('UP', 1)
})
