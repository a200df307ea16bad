import { useReducer, useRef } from 'react'
import type { Instant } from '../../i18n/DateUtils'
import { type DateParts, readDateParts } from './dateTimeDialogValue'
import type { DateView } from './dateTimeModalValue'

interface HeldParts {
  /** Always the latest, also before the next drawing. */
  get: () => DateParts
  change: (parts: Partial<DateParts>) => void
}

/** The parts of a date, to be turned one by one. Another date, even an equal one, starts anew. */
export function useDateParts(
  date: Instant | null | undefined,
  hasTime: boolean,
  view: DateView,
): HeldParts {
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  const held = useRef<{ from: typeof date; parts: DateParts }>(null)
  if (!held.current || held.current.from !== date) {
    const parts = readDateParts(date, hasTime, new Date())
    // Whoever sees a time on the wheels picks it, turned or not.
    if (view === 'TIME') parts.hasTime = true
    held.current = { from: date, parts }
  }
  const { current } = held
  return {
    get: () => current.parts,
    change(parts) {
      current.parts = { ...current.parts, ...parts }
      redraw()
    },
  }
}
