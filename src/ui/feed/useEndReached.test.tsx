import { renderHook } from '@testing-library/react-native'
import { useEndReached } from './useEndReached'

/** A list with so many rows. `update` changes what it knows, `see` shows rows up to one. */
function openList(count: number) {
  const fetchMore = jest.fn()
  const list = { count, loading: true, hasFailed: false, fetchMore }
  const { result, rerender } = renderHook(() => useEndReached(list))
  return {
    asked: () => fetchMore.mock.calls.length,
    list: () => result.current,
    see: (index: number) =>
      result.current.onViewableItemsChanged({ viewableItems: [{ index }] as never }),
    update(changes: Partial<typeof list>) {
      Object.assign(list, changes)
      rerender({})
    },
  }
}

test('a short list goes on after a first page that only brings what is held', () => {
  const { list, asked, update } = openList(3)
  list().onEndReached()
  expect(asked()).toBe(0)
  update({ loading: false })
  expect(asked()).toBe(1)
})

test('an end that only comes to be seen after the scroll counts, once for each length', () => {
  const { list, asked, see, update } = openList(0)
  update({ loading: false, count: 30 })
  list().onScroll()
  see(28)
  expect(asked()).toBe(0)
  see(29)
  list().onEndReached()
  expect(asked()).toBe(1)
  update({ count: 60 })
  see(59)
  expect(asked()).toBe(2)
})

test('who comes back to the end after a failure asks again, and nobody else does', () => {
  const { list, asked, see, update } = openList(30)
  update({ loading: false })
  list().onEndReached()
  update({ hasFailed: true })
  see(29)
  expect(asked()).toBe(1)
  list().onEndReached()
  expect(asked()).toBe(2)
})
