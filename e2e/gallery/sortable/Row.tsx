/*
 * Draws one card of a sortable list as a touchable bar with its name, and counts how often each
 * name is rendered. Whoever renders the row supplies the handlers for lift and release. The counts
 * sit in one global object keyed by name, so they outlast a row that unmounts.
 */
import type { GestureResponderEvent } from 'react-native'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '../../../src/ui/kit/Touchable'
import { typography } from '../../../src/ui/kit/typography'

interface RowViewProps {
  name: string
  height?: number
  isCopy?: boolean
  onLongPress: (event: GestureResponderEvent) => void
  onPressOut?: () => void
}

declare global {
  /** How often each row was drawn, for tests. */
  var drawnRows: Record<string, number>
}
globalThis.drawnRows = {}

export function Row({ name, height, isCopy = false, onLongPress, onPressOut }: RowViewProps) {
  // Copies are left out, so drawing one doesn't raise the count of the row it mirrors. The first
  // draw stores 1, the next 2.
  if (!isCopy) globalThis.drawnRows[name] = (globalThis.drawnRows[name] ?? 0) + 1
  return (
    <Touchable
      label={name}
      onLift={onLongPress}
      onPressOut={onPressOut}
      style={[styles.row, { height }]}
    >
      <Text style={typography.body1}>{name}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: '#ffffff',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e3e7ee',
  },
})
