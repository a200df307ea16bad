import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { space } from './tokens'

interface DialogContentProps {
  children: ReactNode
  /** Off, the content reaches the edges of the dialog. */
  isPadded?: boolean
  style?: StyleProp<ViewStyle>
}

/** The middle of a dialog. It scrolls where the screen is too low for it. */
export function DialogContent({ children, isPadded = true, style }: DialogContentProps) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.area}
      contentContainerStyle={[isPadded && styles.padded, style]}
    >
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  area: { flexGrow: 0, flexShrink: 1 },
  padded: { paddingHorizontal: space.edge, paddingVertical: 12 },
})
