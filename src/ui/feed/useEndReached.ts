import { useEffect, useRef, useState } from 'react'
import type { ViewToken } from 'react-native'

interface PagedList {
  /** How many rows there are so far. */
  count: number
  loading: boolean
  hasFailed: boolean
  /** Asks for older entries, unless there are none. */
  fetchMore: () => void
}

type Shown = { viewableItems: ViewToken[] }

/** Asks for older entries when the end of the list comes near. Gives props for the list. */
export function useEndReached({ count, loading, hasFailed, fetchMore }: PagedList) {
  const isScrolled = useRef(false)
  const countAtEnd = useRef(0)
  const latestFetch = useRef(fetchMore)
  latestFetch.current = fetchMore

  const onEndReached = () => {
    // Who comes back to the end after a failure tries once more.
    if (countAtEnd.current === count && !hasFailed) return
    countAtEnd.current = count
    // A short list is at its end before its first page has come.
    if (!loading || isScrolled.current) fetchMore()
  }
  useEffect(() => {
    // The list doesn't tell again when a page only brings what is held.
    if (!loading && !hasFailed && countAtEnd.current === count) latestFetch.current()
  }, [loading, hasFailed, count])

  // In a browser the list overlooks its end when the last rows are drawn after the scroll.
  const look = ({ viewableItems }: Shown) => {
    if (viewableItems.at(-1)?.index === count - 1 && countAtEnd.current !== count) onEndReached()
  }
  const latest = useRef(look)
  latest.current = look
  const [onViewableItemsChanged] = useState(() => (shown: Shown) => latest.current(shown))

  const onScroll = () => {
    isScrolled.current = true
  }
  return { onScroll, onEndReached, onEndReachedThreshold: 0.5, onViewableItemsChanged }
}
