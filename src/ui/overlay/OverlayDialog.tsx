import { type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useModalGround } from '../kit/layers/useModalGround'
import { useKeyboard } from '../kit/window/useKeyboard'

/** Covers the app, keeps the focus, and stays above the keyboard. */
export function OverlayDialog({ children }: { children: ReactNode }) {
  const area = useRef<View>(null)
  const keyboard = useKeyboard()
  const isCovered = useModalGround(area)
  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
      aria-hidden={isCovered}
      tabIndex={-1}
      style={[styles.area, { paddingBottom: keyboard.height }]}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  // A page that is wider while its content comes in makes a phone's browser zoom out.
  area: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
})
