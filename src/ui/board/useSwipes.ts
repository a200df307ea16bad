import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewProps } from 'react-native'
import type { CarouselPlace } from './CarouselPlace'

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

const getOffset = ({ nativeEvent }: ScrollEvent) => nativeEvent.contentOffset.x

/** Tells the place of the columns how they are swiped. */
export function useSwipes(place: CarouselPlace): Partial<ScrollViewProps> {
  return {
    onScrollBeginDrag: (event) => place.beginSwipe(getOffset(event)),
    onScrollEndDrag: (event) => place.endSwipe(getOffset(event)),
    onMomentumScrollBegin: () => place.beginMomentum(),
    onMomentumScrollEnd: (event) => place.endMomentum(getOffset(event)),
  }
}
