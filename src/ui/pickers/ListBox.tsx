import { type ReactNode, useRef } from 'react'
import { type Role, StyleSheet, View } from 'react-native'
import { useFocusOnChosen } from './useFocusOnChosen'

/** Holds the entries of an open list, for the keyboard too. */
export function ListBox({ onLayout, children }: { onLayout?: () => void; children: ReactNode }) {
  const view = useRef<View>(null)
  useFocusOnChosen(view)
  return (
    <View ref={view} role={'listbox' as Role} style={styles.entries} onLayout={onLayout}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ entries: { flexShrink: 1 } })
