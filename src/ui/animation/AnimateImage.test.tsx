import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { AnimateImage, type AnimateImageProps } from './AnimateImage'
import * as moving from './moveView'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/** Plays a strip and tells which frame it shows, and how often it has called back. */
function play(inputs: Partial<AnimateImageProps>) {
  const moves = jest.spyOn(moving, 'moveView').mockImplementation(() => {})
  const onEnd = jest.fn()
  const ref = createRef<AnimateImage>()
  const view = render(
    <AnimateImage
      ref={ref}
      frameSize={10}
      totalFrames={63}
      framesPerSecond={21}
      frameOrder="HORIZONTAL"
      onAnimationCompleteCallback={onEnd}
      {...inputs}
    >
      {null}
    </AnimateImage>,
  )
  moves.mockClear()
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  wait(0)
  return { view, ref, moves, onEnd, wait, getCell: () => -(moves.mock.lastCall?.[1] ?? 0) / 10 }
}

test('a strip plays by the clock from its end to its beginning, then goes', () => {
  const { view, onEnd, wait, getCell } = play({})
  expect(getCell()).toBe(62)
  wait(1000)
  expect(getCell()).toBe(41)
  wait(1950)
  expect(onEnd).not.toHaveBeenCalled()
  wait(5)
  expect(getCell()).toBe(0)
  expect(onEnd.mock.calls).toEqual([[false]])
  expect(view.toJSON()).toBeNull()
  view.unmount()
  expect(onEnd).toHaveBeenCalledTimes(2)
})

test('the first frame waits for the delay, and a repeated strip begins again', () => {
  const { onEnd, wait, getCell } = play({ initialDelay: 500, repeat: true, totalFrames: 21 })
  wait(540)
  expect(getCell()).toBe(20)
  wait(1000)
  expect(getCell()).toBe(20)
  wait(10)
  expect(getCell()).toBe(19)
  expect(onEnd).not.toHaveBeenCalled()
})

test('a stopped strip is gone at once and moves no more', () => {
  const { view, ref, moves, onEnd, wait } = play({})
  act(() => ref.current?.stopAnimation())
  moves.mockClear()
  wait(100)
  expect(moves).not.toHaveBeenCalled()
  expect(view.toJSON()).toBeNull()
  expect(onEnd).toHaveBeenCalledTimes(1)
})
