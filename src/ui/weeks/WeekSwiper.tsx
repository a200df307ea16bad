import type { ReactNode } from 'react'
import { Dimensions, StyleSheet, View, type ViewStyle } from 'react-native'
import { log } from '../../app/log'
import { findSwipe, type Swipe } from './findSwipe'
import { useSidewaysPan } from './useSidewaysPan'

interface WeekSwiperProps {
  onSwipe: (swipe: Swipe) => void
  /** Under which the ends of swipes stand in the log. */
  logName?: string
  testID?: string
  children: ReactNode
}

/** Around a list of days, whose week changes with a swipe to the side. */
export function WeekSwiper({ onSwipe, logName, testID, children }: WeekSwiperProps) {
  const panHandlers = useSidewaysPan((gesture, isScroll) => {
    if (logName) log(`${logName}: onDragEnd`, gesture)
    const swipe = isScroll ? null : findSwipe(gesture, Dimensions.get('window').width)
    if (swipe) onSwipe(swipe)
  })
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
