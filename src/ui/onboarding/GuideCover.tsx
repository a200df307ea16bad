import { type ReactNode, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { useModalFocus } from '../kit/focus/useModalFocus'

interface GuideCoverProps {
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Lays a guide over a page, whose keyboard focus and screen reader stay with the guide. */
export function GuideCover({ style, children }: GuideCoverProps) {
  const layer = useRef<View>(null)
  useModalFocus(layer, true)
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, style]}
    >
      {children}
    </View>
  )
}
