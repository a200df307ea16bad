import { type ReactNode, useEffect, useRef } from 'react'
import { Dimensions, StyleSheet, View, type ViewStyle } from 'react-native'
import { log } from '../../log'
import { findSwipe, type Swipe } from './findSwipe'
import { usePanResponder } from './usePanResponder'

interface WeekSwiperProps {
  onSwipe: (swipe: Swipe) => void
  /** Under which the ends of swipes stand in the log. */
  logName?: string
  testID?: string
  children: ReactNode
}

/** A touch that has gone so far up or down scrolls, whatever it does later. */
const SCROLL_WAY = 50

/** Around a list of days, whose week changes with a swipe to the side. */
export function WeekSwiper({ onSwipe, logName, testID, children }: WeekSwiperProps) {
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
        if (logName) log(`${logName}: onDragEnd`, gesture)
        const found = isScrolling ? null : findSwipe(gesture, Dimensions.get('window').width)
        if (found) swipe.current(found)
      },
    })
    return () => releasePanResponder(id)
  }, [capturePanResponder, releasePanResponder, logName])
  return (
    <View {...panHandlers} testID={testID} style={styles.area}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  // A mouse would select text on its way.
  area: { flex: 1, userSelect: 'none' } as ViewStyle,
})

/** For the list in it: a browser would take a swipe for the way back to the last page. */
export const swipedList = { touchAction: 'pan-y pinch-zoom' } as ViewStyle
