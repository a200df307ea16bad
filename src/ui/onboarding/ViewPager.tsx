import { Children, type ReactNode, useEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { useRestingPage } from '../pager/useRestingPage'
import { useMouseSwipe } from './useMouseSwipe'
import { usePageKeys } from './usePageKeys'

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

/** So long after a turn a report may still mean the page before, in milliseconds. */
const LATE = 300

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
  /** In pages, while it is scrolled too. */
  const position = useRef(selectedIndex)
  /** When a key turned the page. */
  const turnedAt = useRef(0)
  const [width, setWidth] = useState(0)

  const turn = (animated: boolean) =>
    scroller.current?.scrollTo({ x: page.current * width, animated })
  const onPageShown = (shown: number) => {
    if (shown < 0 || shown >= count || shown === selectedIndex) return
    // The page before rested when the key was pressed.
    if (shown !== page.current && Date.now() - turnedAt.current < LATE) return
    page.current = shown
    onSelectedIndexChange?.(shown)
  }
  const watch = useRestingPage(onPageShown)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    if (layoutMeasurement.width === 0) return
    position.current = contentOffset.x / layoutMeasurement.width
    watch(position.current)
  }
  useMouseSwipe(scroller)
  usePageKeys(scroller, (way) => {
    const isTurning = Date.now() - turnedAt.current < LATE
    const from = isTurning ? page.current : Math.round(position.current)
    turnedAt.current = Date.now()
    page.current = Math.max(0, Math.min(count - 1, from + way))
    turn(true)
  })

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
      contentContainerStyle={styles.pages}
    >
      {Children.toArray(children).map((child, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages are told apart by their place
        <View key={`r_${position}`} style={{ width, height: '100%' }}>
          {child}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
  // Phones do so by themselves.
  pages: { height: '100%' },
})
