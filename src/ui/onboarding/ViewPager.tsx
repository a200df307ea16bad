import { Children, type ReactNode, useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { useMouseSwipe } from './useMouseSwipe'

export interface ViewPagerProps {
  /** How many pages there are. */
  count: number
  /** The page that the owner knows as the current one. The pager opens on it. */
  selectedIndex: number
  onSelectedIndexChange?: ((index: number) => void) | null
  /** A page to turn to. */
  scrollToIndex?: number | null
  /** One page each. */
  children: ReactNode
}

/** Without a scroll event for so long, the pages have come to rest. */
const REST_TIME = 80

/** Pages beside each other, one as large as the pager, to be turned with a swipe. */
export function ViewPager({
  count,
  selectedIndex,
  onSelectedIndexChange,
  scrollToIndex = null,
  children,
}: ViewPagerProps) {
  const scroller = useRef<ScrollView>(null)
  const page = useRef(selectedIndex)
  const [width, setWidth] = useState(0)

  const turn = (animated: boolean) =>
    scroller.current?.scrollTo({ x: page.current * width, animated })
  const onPageShown = (position: number) => {
    if (position < 0 || position >= count || position === selectedIndex) return
    page.current = position
    onSelectedIndexChange?.(position)
  }
  const onScroll = useRestingPage(onPageShown)
  useMouseSwipe(scroller)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is only turned to when it is asked for
  useEffect(() => {
    if (scrollToIndex === null || scrollToIndex === page.current) return
    page.current = scrollToIndex
    turn(true)
  }, [scrollToIndex])

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      // At the start, and when the device is turned.
      onContentSizeChange={() => turn(false)}
      style={styles.pager}
    >
      {Children.toArray(children).map((child, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages are told apart by their place
        <View key={`r_${position}`} style={{ width }}>
          {child}
        </View>
      ))}
    </ScrollView>
  )
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

/** Tells which page is shown once the pages have come to rest. Not every platform says so itself. */
function useRestingPage(onPageShown: (position: number) => void): (event: ScrollEvent) => void {
  const latest = useRef(onPageShown)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    latest.current = onPageShown
  })
  useEffect(() => () => clearTimeout(timer.current), [])
  return ({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
    if (layoutMeasurement.width === 0) return
    const place = contentOffset.x / layoutMeasurement.width
    const position = Math.round(place)
    clearTimeout(timer.current)
    // Between two pages, a finger still holds them.
    if (Math.abs(place - position) > 0.02) return
    timer.current = setTimeout(() => latest.current(position), REST_TIME)
  }
}

const styles = StyleSheet.create({ pager: { flex: 1 } })
