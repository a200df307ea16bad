import { type ReactNode, type Ref, useLayoutEffect } from 'react'
import { type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native'
import { FadeInView } from '../kit/motion/fading'
import { skipDoublePress } from '../kit/press/skipDoublePress'
import { theme } from '../kit/theme'

interface GuideLayerProps {
  /** Whether nothing else can be used meanwhile. */
  isModal?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
  ref?: Ref<View>
}

/** Covers the screen that it is drawn in. */
export function GuideLayer({ isModal = false, style, children, ref }: GuideLayerProps) {
  useLayoutEffect(() => skipDoublePress, [])
  return (
    <FadeInView
      ref={ref}
      duration={500}
      role={isModal ? 'dialog' : undefined}
      aria-modal={isModal || undefined}
      accessibilityViewIsModal={isModal}
      tabIndex={-1}
      style={[styles.layer, style]}
    >
      {children}
    </FadeInView>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: theme.colors.background },
})
