import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** Wheels beside each other, all of the same width. */
export function WheelRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } })
