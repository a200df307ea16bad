import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { elevation } from '../kit/motion/elevation'

/** Stands around each row of a `SortableFlatList`, and raises and greys the one that is dragged. */
export function SortableFlatListItem({
  isActive,
  children,
}: {
  isActive: boolean
  children?: ReactNode
}) {
  return (
    <View style={isActive ? elevation(2) : null}>
      {children}
      {isActive && <View style={styles.shade} />}
    </View>
  )
}

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.05)',
    pointerEvents: 'none',
  },
})
