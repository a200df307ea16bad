import {
  type ReactNode,
  type RefObject,
  useCallback,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import {
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native'
import { staysWithin } from '../../ui/kit/focus/typingFocus'
import { getTouch } from '../../ui/kit/press/lifting'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { column, space } from '../../ui/kit/tokens'
import { MeasuredList } from '../../ui/lists/MeasuredList'
import { MissingRows } from '../../ui/lists/MissingRows'
import { useScrollToTop } from '../../ui/lists/useScrollToTop'
import { Loader } from '../../ui/widgets/Loader'
import type { NotificationList, NotificationListItem } from './NotificationList'
import type { NotificationPages } from './NotificationPages'
import { getNotificationRow, type NotificationRowProps } from './notificationRow'
import { REFRESH_BANNER_HEIGHT } from './RefreshBanner'
import { useLoadProblem } from './useLoadProblem'

type RowProps = Omit<NotificationRowProps, 'notificationId' | 'notificationData' | 'showNews'>

interface NotificationCardsProps extends RowProps {
  navigation: ScreenNavigation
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
  const { list, more } = pages
  const { notifications, showRefreshBanner } = list
  const { scrollTo, ...scrollerProps } = useScroller(showRefreshBanner, shared.navigation)
  const showNews = useCallback(
    (id: string) => {
      // Whoever dismisses a card doesn't go on writing in it.
      list.keepWritten(null)
      if (!list.hasNews(id)) return false
      // News bring their card to the top.
      scrollTo(0)
      list.refresh()
      return true
    },
    [list, scrollTo],
  )
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined)
  const renderItem = ({ item }: { item: NotificationListItem }) => {
    const Row = getNotificationRow(item.type)
    return (
      <WritingPlace id={item.id} list={list} leaving={leaving}>
        <Row
          notificationId={item.id}
          notificationData={item.data}
          showNews={showNews}
          {...shared}
        />
      </WritingPlace>
    )
  }
  return (
    <MeasuredList
      {...scrollerProps}
      data={notifications}
      renderItem={renderItem}
      keyExtractor={getId}
      rowHeight={CARD_HEIGHT}
      ListFooterComponent={pages.loading || more ? <Footer pages={pages} /> : null}
      onEndReached={() => pages.maybeFetchMoreNotifications()}
      onEndReachedThreshold={2}
      {...PACE}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={column.text}
    />
  )
}

interface WritingPlaceProps {
  id: string
  list: NotificationList
  /** Of all cards: what lets go of the one that was written in. */
  leaving: RefObject<ReturnType<typeof setTimeout> | undefined>
  children: ReactNode
}

/** So long after a finger has taken the focus it presses what is under it. */
const TAP = 50

/** Whoever answers in a card keeps it until they go on to something else. */
function WritingPlace({ id, list, leaving, children }: WritingPlaceProps) {
  const place = useRef<View>(null)
  const enter = ({ nativeEvent }: { nativeEvent: object }) => {
    // On phones only fields tell of the focus.
    const { target } = nativeEvent as { target?: Partial<Element> }
    if (target?.matches?.('textarea') === false) return
    clearTimeout(leaving.current)
    list.keepWritten(id)
  }
  // What moves up under a press isn't pressed.
  const letGoSoon = () => {
    clearTimeout(leaving.current)
    leaving.current = setTimeout(() => (getTouch() ? letGoSoon() : list.keepWritten(null)), TAP)
  }
  const leave = (event: { nativeEvent: object }) => {
    // A browser whose user looks at another window names nothing that has the focus now.
    const { relatedTarget } = event.nativeEvent as FocusEvent
    if (relatedTarget !== null && !staysWithin(place.current, event)) letGoSoon()
  }
  return (
    <View ref={place} onFocus={enter} onBlur={leave}>
      {children}
    </View>
  )
}

/** Keeps the cards where they are while the banner comes and goes above them. */
function useScroller(hasBanner: boolean, navigation: ScreenNavigation) {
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
  // Browsers scroll nothing that is covered.
  useEffect(() => navigation.onFocus(() => scrollTo(offset.current)), [navigation, scrollTo])
  useScrollToTop(() => scrollTo(0))
  return {
    ref,
    scrollTo,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y
    },
  }
}

/** It is as high before the next page is asked for, but nothing moves there out of sight. */
function Footer({ pages }: { pages: NotificationPages }) {
  const problem = useLoadProblem(pages)
  if (problem) return <MissingRows {...problem} />
  return <View style={styles.footer}>{pages.loading && <Loader color="#3C3F43" />}</View>
}

const styles = StyleSheet.create({ footer: { padding: space.group, minHeight: 124 } })
