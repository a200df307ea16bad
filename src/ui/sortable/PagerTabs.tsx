import {
  Children,
  cloneElement,
  type ReactElement,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useScreenEvents } from '../kit/screen/screen'
import { theme } from '../kit/theme'
import { ListPanResponderContext } from './ListPanResponderContext'
import type { TabPress, TabProps } from './Tab'

export interface PagerTabsHandle {
  /** Moves the underline with a pager that is scrolled to `x`. */
  onScrollColumns(offset: { x: number }): void
}

interface PagerTabsProps {
  activeKey?: string
  onPress?: (press: TabPress) => void
  /** A white row with blue tabs. */
  invert?: boolean
  /** For a row at the lower edge of a page: higher, with its line above the tabs. */
  bottom?: boolean
  /** `Tab` elements. */
  children: ReactElement<TabProps> | ReactElement<TabProps>[]
  ref?: Ref<PagerTabsHandle>
}

/**
 * Tabs whose underline follows a pager, or the columns inside the same `ListPanResponder`. A press on the
 * active one calls its page back.
 */
export function PagerTabs({
  activeKey,
  onPress,
  invert = false,
  bottom = false,
  children,
  ref,
}: PagerTabsProps) {
  const tabs = Children.toArray(children) as ReactElement<TabProps>[]
  const screen = useScreenEvents()
  const press = (tab: TabPress) => {
    onPress?.(tab)
    if (tab.id === activeKey) screen.emit('list:scrollToTop', tab.id)
  }
  const events = useContext(ListPanResponderContext)?.eventEmitter
  const { width: windowWidth } = useWindowDimensions()
  const [width, setWidth] = useState(windowWidth)
  /** In pages. */
  const scrolled = useSharedValue(0)
  const pageWidth = useRef(windowWidth)
  const [handle] = useState<PagerTabsHandle>(() => ({
    onScrollColumns: ({ x }) => {
      scrolled.value = x / pageWidth.current
    },
  }))
  useEffect(() => {
    pageWidth.current = windowWidth
  }, [windowWidth])
  useImperativeHandle(ref, () => handle, [handle])
  useEffect(() => {
    if (!events) return
    events.addListener('columns:scroll', handle.onScrollColumns)
    return () => events.removeListener('columns:scroll', handle.onScrollColumns)
  }, [events, handle])

  const tabWidth = width / tabs.length
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateX: scrolled.value * tabWidth }] }),
    [tabWidth],
  )
  const colour = invert ? theme.colors.primary : 'rgba(255,255,255,0.7)'
  return (
    <View
      role="tablist"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[
        styles.row,
        { height: bottom ? 56 : 48 },
        { backgroundColor: invert ? '#ffffff' : theme.colors.primary },
      ]}
    >
      {tabs.map((tab, index) =>
        cloneElement(tab, {
          active: tab.props.active ?? activeKey === tab.props.id,
          index,
          invert,
          bottom,
          onPress: tab.props.onPress ?? press,
        }),
      )}
      <Animated.View
        style={[
          styles.line,
          bottom ? styles.above : styles.below,
          { width: `${100 / tabs.length}%`, backgroundColor: colour },
          place,
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  line: { position: 'absolute', left: 0, height: 2, pointerEvents: 'none' },
  above: { top: 0 },
  below: { bottom: 0 },
})
