import type { ReactNode } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import type { ColumnDrag } from './ColumnDrag'
import { findWindowPlace } from './windowPlace'

/** Tells a list's drags where the list is: near its edges they scroll. */
export function DragArea({ drag, children }: { drag: ColumnDrag; children: ReactNode }) {
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { x: left, y: top, width, height } = layout
    const edges = { left, top, right: left + width, bottom: top + height }
    drag.layout.edges = findWindowPlace(drag.wrapper) ?? edges
  }
  const attach = (view: View | null) => {
    drag.wrapper = view
  }
  return (
    <View ref={attach} onLayout={measure} style={styles.area}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1 } })
