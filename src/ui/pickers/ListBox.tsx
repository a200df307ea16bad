import { type ReactNode, useRef } from 'react'
import { type Role, StyleSheet, View } from 'react-native'
import { useFocusOnChosen } from './useFocusOnChosen'

interface ListBoxProps {
  /** What is chosen here, for screen readers. */
  label?: string
  onLayout?: () => void
  children: ReactNode
}

/** Holds the entries of an open list, for the keyboard too. */
export function ListBox({ label, onLayout, children }: ListBoxProps) {
  const view = useRef<View>(null)
  useFocusOnChosen(view)
  return (
    <View
      ref={view}
      role={'listbox' as Role}
      aria-label={label}
      style={styles.entries}
      onLayout={onLayout}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ entries: { flexShrink: 1 } })
