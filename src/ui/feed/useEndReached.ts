import { useEffect, useRef, useState } from 'react'
import type { ViewToken } from 'react-native'
import type { TaskFeed } from './feedPaging'

type Shown = { viewableItems: ViewToken[] }

/** Asks for older entries when the end of the list comes near. Gives props for the list. */
export function useEndReached(feed: TaskFeed) {
  const { loading } = feed
  const count = feed.taskFeedItems.length
  const isScrolled = useRef(false)
  const countAtEnd = useRef(0)

  const onEndReached = () => {
    if (countAtEnd.current === count) return
    countAtEnd.current = count
    // A short list is at its end before its first page has come.
    if (!loading || isScrolled.current) feed.maybeFetchMoreTaskFeedItems()
  }
  useEffect(() => {
    // The list doesn't tell again when a page only brings what is held.
    if (!loading && countAtEnd.current === count) feed.maybeFetchMoreTaskFeedItems()
  }, [loading, count, feed])

  // In a browser the list overlooks its end when the last rows are drawn after the scroll.
  const look = ({ viewableItems }: Shown) => {
    if (viewableItems.at(-1)?.index === count - 1) onEndReached()
  }
  const latest = useRef(look)
  latest.current = look
  const [onViewableItemsChanged] = useState(() => (shown: Shown) => latest.current(shown))

  const onScroll = () => {
    isScrolled.current = true
  }
  return { onScroll, onEndReached, onEndReachedThreshold: 0.5, onViewableItemsChanged }
}
