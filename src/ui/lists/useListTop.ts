import { useCallback, useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/**
 * Another `question` is answered from the top of the list, wherever it was scrolled to: `key` and `onScroll` are
 * for the list. One that stands at its top keeps its rows.
 */
export function useListTop(question: string) {
  const [top, setTop] = useState({ question, key: 0, isAway: false })
  if (top.question !== question) {
    setTop({ question, key: top.isAway ? top.key + 1 : top.key, isAway: false })
  }
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const isAway = nativeEvent.contentOffset.y > 0
    setTop((before) => (before.isAway === isAway ? before : { ...before, isAway }))
  }, [])
  return { key: top.key, isAway: top.isAway, onScroll }
}
