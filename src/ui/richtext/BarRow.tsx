import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** A row of buttons in the bar above the keyboard. */
export function BarRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    width: '100%',
    minHeight: 56,
  },
})
