import { act, renderHook } from '@testing-library/react-native'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { useFilling } from './useFilling'

const NODES = Array.from(
  { length: 100 },
  (_, at) => ({ id: `${at}`, x: at * 10, y: 0, width: 10, height: 10 }) as CanvasNode,
)
const KEPT = NODES[0]
const isKept = (node: CanvasNode) => node === KEPT
const isBusy = () => true

beforeEach(() => jest.useFakeTimers())

test('a board fills from the middle of the view, and keeps what is drawn when that moves', () => {
  const { result, rerender } = renderHook(
    ({ x }: { x: number }) =>
      useFilling(NODES, { x, y: 0, width: 500, height: 10 }, isKept, isBusy),
    { initialProps: { x: 0 } },
  )
  const first = result.current
  expect(first).toContain(KEPT)
  expect(first).toContain(NODES[25])
  expect(first.length).toBeLessThan(20)

  rerender({ x: 400 })
  act(() => jest.advanceTimersByTime(20))
  expect(result.current).toEqual(expect.arrayContaining([...first, NODES[65]]))
  expect(result.current.length).toBeLessThan(40)

  for (let frame = 0; frame < 10; frame += 1) act(() => jest.advanceTimersByTime(20))
  expect(result.current).toBe(NODES)
})
