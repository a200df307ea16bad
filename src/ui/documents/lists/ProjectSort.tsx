import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { column } from '../../kit/tokens'
import { useTheme } from '../../kit/useTheme'

/** The bar under a list's top bar: says what is listed, and in which order. */
export function ProjectSort({ children }: { children: ReactNode }) {
  const { colors } = useTheme()
  return (
    <View style={[styles.bar, { backgroundColor: colors.surface }]}>
      <View style={styles.choices}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { justifyContent: 'center', height: 56 },
  // Over the rows of the list.
  choices: { ...column.text, flexDirection: 'row', alignItems: 'center' },
})
