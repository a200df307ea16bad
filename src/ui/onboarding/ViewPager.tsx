import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { useMouseSwipe } from '../pager/useMouseSwipe'
import { useRestingPage } from '../pager/useRestingPage'
import { usePageKeys } from './usePageKeys'

export interface PagerHandle {
  turnTo: (index: number) => void
  turnBy: (pages: number) => void
}

interface ViewPagerProps {
  ref?: Ref<PagerHandle>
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

/** Pages beside each other, one as large as the pager, to be turned with a swipe. */
export function ViewPager({
  ref,
  count,
  selectedIndex,
  onSelectedIndexChange,
  scrollToIndex = null,
  children,
}: ViewPagerProps) {
  const scroller = useRef<ScrollView>(null)
  const page = useRef(selectedIndex)
  /** The page that a key or a button is turning to, until it is there or somebody touches the pages. */
  const awaited = useRef<number | null>(null)
  const [width, setWidth] = useState(0)

  const turn = (animated: boolean) =>
    scroller.current?.scrollTo({ x: page.current * width, animated })
  const forgetAwaited = () => {
    awaited.current = null
  }
  const onPageShown = (position: number) => {
    // The report of the page before may come late.
    if (awaited.current !== null && awaited.current !== position) return
    forgetAwaited()
    if (position < 0 || position >= count || position === selectedIndex) return
    page.current = position
    onSelectedIndexChange?.(position)
  }
  const watch = useRestingPage(onPageShown)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent
    if (layoutMeasurement.width > 0) watch(contentOffset.x / layoutMeasurement.width)
  }
  useMouseSwipe(scroller)
  const turnTo = (index: number) => {
    page.current = Math.max(0, Math.min(count - 1, index))
    awaited.current = page.current
    turn(true)
  }
  const turnBy = (pages: number) => turnTo(page.current + pages)
  usePageKeys(scroller, turnBy)
  useImperativeHandle(ref, () => ({ turnTo, turnBy }))

  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is only turned to when it is asked for
  useEffect(() => {
    if (scrollToIndex === null || scrollToIndex === page.current) return
    forgetAwaited()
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
      onPointerDown={forgetAwaited}
      onFocus={forgetAwaited}
      // At the start, and when the device is turned. A glide isn't cut short.
      onContentSizeChange={() => turn(awaited.current !== null)}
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
