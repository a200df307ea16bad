import { type ReactNode, useMemo } from 'react'
import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { getNow } from '../../models/dates/calendarDays'
import { doubleTap } from '../doubleTap'
import { toDay } from './weeks'

interface DayAreaProps {
  /** The day as "YYYY-MM-DD". */
  date: string
  /** For a double press on today or a later day. */
  toggleTaskCreate?: (date: string) => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What stands for a day in a list. Keys and screen readers have the round button for new tasks. */
export function DayArea({ date, toggleTaskCreate, style, children }: DayAreaProps) {
  const press = useMemo(
    () =>
      toggleTaskCreate &&
      doubleTap((_event, kind) => {
        if (kind === 'DOUBLE_TAP' && date >= toDay(getNow())) toggleTaskCreate(date)
      }),
    [date, toggleTaskCreate],
  )
  return (
    <Pressable accessible={false} focusable={false} tabIndex={-1} onPress={press} style={style}>
      {children}
    </Pressable>
  )
}
