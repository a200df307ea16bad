import { act, renderHook } from '@testing-library/react-native'
import { useListTop } from './useListTop'

test('a list that has left its top is drawn anew for another question, others keep their rows', () => {
  const { result, rerender } = renderHook(useListTop, { initialProps: 'a' })
  const scrollTo = (y: number) =>
    act(() => result.current.onScroll({ nativeEvent: { contentOffset: { y } } } as never))
  const first = result.current.key
  rerender('ab')
  expect(result.current.key).toBe(first)
  scrollTo(300)
  expect(result.current).toMatchObject({ key: first, isAway: true })
  rerender('abc')
  expect(result.current.key).not.toBe(first)
  expect(result.current.isAway).toBe(false)
})
