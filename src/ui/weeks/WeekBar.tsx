import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { column, width } from '../kit/tokens'
import { WeekNavigation, type WeekNavigationProps } from './WeekNavigation'

interface WeekBarProps extends WeekNavigationProps {
  /** Whose tasks are shown. */
  picker?: ReactNode
}

/** Lower windows, such as that of a phone held sideways, have hardly room for a list below two rows. */
const LOW = 480

/** What stands above the days of a week: whose tasks they show, and the ways to other weeks. */
export function WeekBar({ picker, ...week }: WeekBarProps) {
  const size = useWindowDimensions()
  const isOneRow = size.width >= width.tablet && size.height < LOW
  return (
    <View style={isOneRow ? styles.row : column.text}>
      {picker && <View style={isOneRow && styles.picker}>{picker}</View>}
      <View style={isOneRow && styles.week}>
        <WeekNavigation {...week} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  picker: { flex: 1, maxWidth: 360 },
  // The name of a week in one line, with the ways to the others.
  week: { flex: 1, minWidth: 380 },
})
