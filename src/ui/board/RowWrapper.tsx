import { memo, type ReactNode, useCallback } from 'react'
import { type LayoutChangeEvent, StyleSheet, type View, type ViewStyle } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'
import { theme } from '../kit/theme'
import { moveByKeys } from '../sortable/moveByKeys'
import type { Way } from '../sortable/types'
import type { Item } from './Item'
import { RowView } from './RowView'

type ItemHandler = (item: Item) => void

/** What a row needs besides its place. */
export interface RowInputs {
  item: Item
  hidden: boolean
  /** Grows when the same item has to be drawn anew. */
  edition: number
  onPress: ItemHandler
  onLongPress?: ItemHandler
  toggleTaskCreate?: (value: string | null) => void
}

export interface RowWrapperProps extends RowInputs {
  /** From the first row's top. */
  y: number
  /** Whether it glides to its place. */
  glides: boolean
  onRef: (view: View | null, item: Item) => void
  onLayout?: (event: LayoutChangeEvent, item: Item) => void
  /** For cards that can be dragged. */
  onStep?: (item: Item, way: Way) => string | null
  renderWrapperRow: (row: RowInputs) => ReactNode
}

/** Puts a row in its place, and moves it when it has another one. What is in it isn't drawn again. */
export const RowWrapper = memo(function RowWrapper({
  y,
  glides,
  onRef,
  onLayout,
  onStep,
  renderWrapperRow,
  ...row
}: RowWrapperProps) {
  const { item } = row
  const movesByKeys = onStep && item.row().task
  const isStill = useReducedMotion()
  const attach = useCallback((view: View | null) => onRef(view, item), [onRef, item])
  return (
    <RowView
      ref={attach as never}
      {...(movesByKeys &&
        moveByKeys({
          id: String(item.id()),
          move: (way) => onStep(item, way),
          hasColumns: true,
        }))}
      collapsable={false}
      onLayout={onLayout && ((event: LayoutChangeEvent) => onLayout(event, item))}
      style={[styles.row, { transform: [{ translateY: y }] }, glides && !isStill && styles.gliding]}
    >
      {renderWrapperRow(row)}
    </RowView>
  )
})

const styles = StyleSheet.create({
  // A long press lifts the card instead of selecting its text.
  row: { position: 'absolute', top: 0, left: 0, right: 0, userSelect: 'none' } as ViewStyle,
  gliding: {
    transitionProperty: 'transform',
    transitionDuration: `${theme.durations.layer}ms`,
  } as ViewStyle,
})
