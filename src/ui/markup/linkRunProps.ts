import type { ReactNode } from 'react'
import type { StyleProp, TextStyle } from 'react-native'

export type LinkRunProps = {
  children: ReactNode
  style?: StyleProp<TextStyle>
  onPress(): void
  onLongPress?(): void
}
