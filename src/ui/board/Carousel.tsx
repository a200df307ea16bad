import { type ReactNode, useCallback, useLayoutEffect, useRef } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
} from 'react-native'
import { BoardScrollView } from './BoardScrollView'
import type { CarouselPlace } from './CarouselPlace'
import { useSwipes } from './useSwipes'

interface CarouselProps {
  place: CarouselPlace
  onScroll: () => void
  children: ReactNode
}

/** Columns beside each other, to be swiped. */
export function Carousel({ place, onScroll, children }: CarouselProps) {
  const { slider, item, isWide } = place.input
  const attach = useCallback(
    (view: ScrollView | null) => {
      place.scroller = view
    },
    [place],
  )
  const swipes = useSwipes(place)
  const last = useRef<typeof place.input>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: at the start, and when the device is turned
  useLayoutEffect(() => {
    if (last.current) place.turnDevice(last.current)
    else if (place.currentIndex > 0) place.snapToItem(place.currentIndex, false)
    last.current = place.input
  }, [place, slider, item, isWide])
  return (
    <BoardScrollView
      {...swipes}
      ref={attach}
      horizontal
      decelerationRate="fast"
      overScrollMode="never"
      bounces={false}
      pinchGestureEnabled={false}
      showsHorizontalScrollIndicator={false}
      onScroll={({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        place.scrollOffset = nativeEvent.contentOffset.x
        onScroll()
      }}
      style={styles.carousel}
    >
      {children}
    </BoardScrollView>
  )
}

const styles = StyleSheet.create({ carousel: { flex: 1 } })
