import { type ReactElement, useLayoutEffect, useMemo, useRef, useState } from 'react'
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { column, space } from '../../ui/kit/tokens'
import { MeasuredCell, RowHeightsContext } from '../../ui/lists/MeasuredCell'
import { RowHeights } from '../../ui/lists/RowHeights'
import { useScrollToTop } from '../../ui/lists/useScrollToTop'
import { Loader } from '../../ui/widgets/Loader'
import type { NotificationListItem } from './NotificationList'
import type { NotificationPages } from './NotificationPages'
import { getNotificationRow, type NotificationRowProps } from './notificationRow'
import { REFRESH_BANNER_HEIGHT } from './RefreshBanner'

type RowProps = Omit<NotificationRowProps, 'notificationId' | 'notificationData'>

interface NotificationCardsProps extends RowProps {
  pages: NotificationPages
}

/** Of a card with a title and an entry of a task's history. */
const CARD_HEIGHT = 180

/** A slow phone makes two cards a frame while the finger goes on. */
const PACE = {
  initialNumToRender: 4,
  windowSize: 5,
  maxToRenderPerBatch: 2,
  updateCellsBatchingPeriod: 16,
}

const getId = ({ id }: NotificationListItem) => id

/** The list of a view. */
export function NotificationCards({ pages, ...shared }: NotificationCardsProps) {
  const { list, loading, more } = pages
  const { notifications, showRefreshBanner } = list
  const [heights] = useState(() => new RowHeights(getId, CARD_HEIGHT))
  const scrollerProps = useScroller(showRefreshBanner, heights)
  const { navigation, onAddReactionPress, setMoveTaskActiveNotification } = shared
  const renderItem = useMemo(() => {
    const rowProps = { navigation, onAddReactionPress, setMoveTaskActiveNotification }
    const drawn = new WeakMap<NotificationListItem, ReactElement>()
    return ({ item }: { item: NotificationListItem }) => {
      const Row = getNotificationRow(item.type)
      const card = drawn.get(item) ?? (
        <Row notificationId={item.id} notificationData={item.data} {...rowProps} />
      )
      drawn.set(item, card)
      return card
    }
  }, [navigation, onAddReactionPress, setMoveTaskActiveNotification])
  return (
    <RowHeightsContext value={heights}>
      <FlatList
        {...scrollerProps}
        data={notifications}
        renderItem={renderItem}
        keyExtractor={getId}
        getItemLayout={heights.getItemLayout}
        CellRendererComponent={MeasuredCell}
        ListFooterComponent={loading || more ? <Footer isLoading={loading} /> : null}
        onEndReached={() => pages.maybeFetchMoreNotifications()}
        onEndReachedThreshold={2}
        {...PACE}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={column.text}
      />
    </RowHeightsContext>
  )
}

/** Keeps the cards where they are while the banner comes and goes above them. */
function useScroller(hasBanner: boolean, heights: RowHeights<NotificationListItem>) {
  const ref = useRef<FlatList<NotificationListItem>>(null)
  const offset = useRef(0)
  const [scrollTo] = useState(() => (to: number) => {
    offset.current = to
    ref.current?.scrollToOffset({ offset: to, animated: false })
  })
  useLayoutEffect(() => {
    const shift = hasBanner ? REFRESH_BANNER_HEIGHT : -REFRESH_BANNER_HEIGHT
    if (offset.current > 0) scrollTo(Math.max(0, offset.current + shift))
  }, [hasBanner, scrollTo])
  useScrollToTop(() => scrollTo(0))
  return {
    ref,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, layoutMeasurement } = nativeEvent
      offset.current = contentOffset.y
      heights.center = contentOffset.y + layoutMeasurement.height / 2
    },
    scrollEventThrottle: 16,
  }
}

/** It is as high before the next page is asked for, but nothing moves there out of sight. */
const Footer = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.footer}>{isLoading && <Loader color="#3C3F43" />}</View>
)

const styles = StyleSheet.create({ footer: { padding: space.group, minHeight: 124 } })
