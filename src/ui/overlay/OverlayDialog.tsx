import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { hideContentBehind } from '../kit/ContentBehind'
import { skipDoublePress } from '../kit/skipDoublePress'
import { useKeyboard } from '../kit/useKeyboard'
import { useModalFocus } from '../kit/useModalFocus'

/** Covers the app, keeps the focus, and stays above the keyboard. */
export function OverlayDialog({ children }: { children: ReactNode }) {
  const area = useRef<View>(null)
  const keyboard = useKeyboard()
  useModalFocus(area, true)
  useEffect(hideContentBehind, [])
  useLayoutEffect(() => skipDoublePress, [])
  return (
    <View
      ref={area}
      role="dialog"
      aria-modal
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
