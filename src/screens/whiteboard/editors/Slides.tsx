import { type ReactNode, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { useMouseSwipe } from '../../../ui/pager/useMouseSwipe'
import { useRestingPage } from '../../../ui/pager/useRestingPage'
import { paging } from '../../../ui/sortable/paging'

interface SlidesProps<Item> {
  items: readonly Item[]
  index: number
  onIndexChange: (index: number) => void
  draw: (item: Item) => ReactNode
}

const WIDEST = 500

function getSlideSize(window: { width: number; height: number }) {
  const share = window.width * 0.75
  const width = window.width > window.height ? Math.min(WIDEST, share) : share
  return { width, height: width * 0.85 }
}

/** Things beside each other, to be swiped or picked by their dots. Those next to the middle one look in. */
export function Slides<Item extends { id: string }>({
  items,
  index,
  onIndexChange,
  draw,
}: SlidesProps<Item>) {
  const { t } = useTranslation()
  const size = getSlideSize(useWindowDimensions())
  const scroller = useRef<ScrollView>(null)
  const [room, setRoom] = useState(size.width)
  const turn = (to: number, animated = true) =>
    scroller.current?.scrollTo({ x: to * size.width, animated })
  const watch = useRestingPage((shown) => {
    if (shown !== index && items[shown]) onIndexChange(shown)
  })
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    watch(nativeEvent.contentOffset.x / size.width)
  useMouseSwipe(scroller, ({ from, to }) => {
    const way = Math.abs(to - from) > size.width / 5 ? Math.sign(to - from) : 0
    turn(Math.max(0, Math.min(items.length - 1, Math.round(from / size.width) + way)))
  })
  return (
    <>
      <ScrollView
        ref={scroller}
        horizontal
        decelerationRate="fast"
        snapToInterval={size.width}
        disableIntervalMomentum
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        // At the start, when the device is turned, and when something has come or gone.
        onContentSizeChange={() => turn(index, false)}
        style={[styles.slides, paging.list]}
        contentContainerStyle={{ paddingHorizontal: Math.max(0, (room - size.width) / 2) }}
      >
        {items.map((item) => (
          <View key={item.id} style={[size, styles.slide, paging.page && styles.snapping]}>
            {draw(item)}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {items.map((item, position) => (
          <Touchable
            key={item.id}
            label={t('Item {{number}}', { number: position + 1 })}
            aria-current={position === index}
            onPress={() => turn(position)}
            style={styles.dotArea}
          >
            <View style={[styles.dot, position === index && styles.active]} />
          </Touchable>
        ))}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  slides: { flexGrow: 0 },
  slide: { paddingHorizontal: space.part },
  snapping: { scrollSnapAlign: 'center' } as object,
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  dotArea: {
    minWidth: 24,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: 'rgba(0,0,0,0.3)' },
  active: { backgroundColor: '#444' },
})
