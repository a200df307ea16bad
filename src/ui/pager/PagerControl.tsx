import type { ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

interface PagerControlProps {
  pageWidth: number
  /** Follows the pager's offset. */
  snap: Animated.Value
  /** How far from its own place the control stands on pages that show it. */
  visiblePosition: number
  hiddepPosition: number
  /** One flag a page, in their order. */
  visibleMap: readonly boolean[]
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A control over a pager that leaves the screen on the way to pages without it. */
export function PagerControl({
  pageWidth,
  snap,
  visiblePosition,
  hiddepPosition,
  visibleMap,
  style,
  children,
}: PagerControlProps) {
  const positions = visibleMap.map((isVisible) => (isVisible ? visiblePosition : hiddepPosition))
  const [only = hiddepPosition] = positions
  const translateY =
    positions.length < 2
      ? only
      : snap.interpolate({
          inputRange: positions.map((_position, page) => page * pageWidth),
          outputRange: positions,
          extrapolate: 'clamp',
        })
  return (
    <Animated.View style={[styles.control, style, { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  control: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
})
