import { useEffect, useRef } from 'react'
import { Dimensions, type GestureResponderHandlers } from 'react-native'
import { findSwipe, type Swipe } from './findSwipe'
import { usePanResponder } from './usePanResponder'

/** A touch that has gone so far up or down scrolls, whatever it does later. */
const SCROLL_WAY = 50

/** Swipes over a list of days, by which its week changes. */
export function useWeekSwipe(onSwipe: (swipe: Swipe) => void): GestureResponderHandlers {
  const { capturePanResponder, releasePanResponder, panHandlers } = usePanResponder()
  const swipe = useRef(onSwipe)
  swipe.current = onSwipe
  useEffect(() => {
    let isScrolling = false
    const id = capturePanResponder({
      onDragStart() {
        isScrolling = false
      },
      onDragMove({ dy }) {
        isScrolling ||= Math.abs(dy) > SCROLL_WAY
      },
      onDragEnd(gesture) {
        const found = isScrolling ? null : findSwipe(gesture, Dimensions.get('window').width)
        if (found) swipe.current(found)
      },
    })
    return () => releasePanResponder(id)
  }, [capturePanResponder, releasePanResponder])
  return panHandlers
}
