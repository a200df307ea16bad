import { renderHook } from '@testing-library/react-native'
import type { TaskFeed } from './feedPaging'
import { useEndReached } from './useEndReached'

/** A list of a feed with so many rows. `update` changes the feed, `see` shows rows up to one. */
function openList(count: number) {
  const maybeFetchMoreTaskFeedItems = jest.fn()
  const feed = { loading: true, taskFeedItems: Array(count), maybeFetchMoreTaskFeedItems }
  const { result, rerender } = renderHook(() => useEndReached(feed as unknown as TaskFeed))
  return {
    asked: () => maybeFetchMoreTaskFeedItems.mock.calls.length,
    list: () => result.current,
    see: (index: number) =>
      result.current.onViewableItemsChanged({ viewableItems: [{ index }] as never }),
    update(changes: { loading?: boolean; taskFeedItems?: unknown[] }) {
      Object.assign(feed, changes)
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
  update({ loading: false, taskFeedItems: Array(30) })
  list().onScroll()
  see(28)
  expect(asked()).toBe(0)
  see(29)
  list().onEndReached()
  expect(asked()).toBe(1)
  update({ taskFeedItems: Array(60) })
  see(59)
  expect(asked()).toBe(2)
})
