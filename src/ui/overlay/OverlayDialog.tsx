import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboard } from '../kit/useKeyboard'
import { useModalFocus } from '../kit/useModalFocus'

/** Covers the app, keeps the focus, and stays above the keyboard. */
export function OverlayDialog({ children }: { children: ReactNode }) {
  const area = useRef<View>(null)
  const keyboard = useKeyboard()
  useModalFocus(area, true)
  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.area, { paddingBottom: keyboard.height }]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  // A browser would mark it as what has the focus.
  area: { outlineStyle: 'solid', outlineWidth: 0 },
})
