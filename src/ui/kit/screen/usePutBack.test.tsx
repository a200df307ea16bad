import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Dimensions } from 'react-native'
import { backButton } from '../../../platform/backButton'
import { ScreenOnTop } from './ScreenOnTop'
import { ScreenCover, usePutBack } from './usePutBack'

const covers = new Set<() => void>()
const followCover = (handler: () => void) => {
  covers.add(handler)
  return () => {
    covers.delete(handler)
  }
}

let isOnTop = true
const Around = ({ children }: { children: ReactNode }) => (
  <ScreenOnTop value={() => isOnTop}>
    <ScreenCover value={followCover}>{children}</ScreenCover>
  </ScreenOnTop>
)

const resize = (width: number, height: number) =>
  Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } })

const cover = () => {
  isOnTop = false
  for (const handler of covers) handler()
}

beforeEach(() => {
  isOnTop = true
  resize(400, 800)
})

function hold(isHeld: boolean) {
  const putBack = jest.fn()
  renderHook(() => usePutBack(isHeld, putBack), { wrapper: Around })
  return putBack
}

test.each([
  ['back is pressed', () => backButton.press(), 1],
  ['another screen covers it', cover, 1],
  ['the phone is turned', () => resize(800, 400), 1],
  ['the keyboard opens', () => resize(400, 500), 0],
])('what is held goes back or stays when %s', (_, happen, times) => {
  const [held, free] = [hold(true), hold(false)]
  act(() => void happen())
  expect(held).toHaveBeenCalledTimes(times)
  expect(free).not.toHaveBeenCalled()
})

test('what is taken under another screen goes back at once', () => {
  isOnTop = false
  expect(hold(true)).toHaveBeenCalledTimes(1)
})
