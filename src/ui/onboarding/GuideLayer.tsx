import { type ReactNode, type Ref, useLayoutEffect } from 'react'
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { skipDoublePress } from '../kit/skipDoublePress'
import { theme } from '../kit/theme'
import { useEntrance } from '../kit/useEntrance'

interface GuideLayerProps {
  /** Whether nothing else can be used meanwhile. */
  isModal?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
  ref?: Ref<View>
}

/** Covers the screen that it is drawn in. */
export function GuideLayer({ isModal = false, style, children, ref }: GuideLayerProps) {
  const progress = useEntrance(500)
  useLayoutEffect(() => skipDoublePress, [])
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }))
  return (
    <Animated.View
      ref={ref}
      role={isModal ? 'dialog' : undefined}
      aria-modal={isModal || undefined}
      accessibilityViewIsModal={isModal}
      tabIndex={-1}
      style={[styles.layer, style, fade]}
    >
      {children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: theme.colors.background },
})
