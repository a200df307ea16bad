import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { KEEPS_FOCUS } from '../kit/focus/typingFocus'

interface Props {
  /** Whether the button inside is. */
  isDisabled: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** For the button that sends a text: the field keeps the focus, also at a second press. */
export function BesideField({ isDisabled, style, children }: Props) {
  return (
    <View {...KEEPS_FOCUS} style={style}>
      {children}
      {/* In a browser, nobody hears of a press on a disabled button. */}
      {isDisabled && <View style={StyleSheet.absoluteFill} />}
    </View>
  )
}
