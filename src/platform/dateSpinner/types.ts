import type { ComponentType } from 'react'

export interface DateSpinnerProps {
  mode: 'date' | 'time'
  value: Date
  /** Earlier days can't be chosen. */
  earliest?: Date
  /** As the system writes it: `pt-BR`. */
  locale: string
  minuteInterval?: 5
  onChange: (date: Date) => void
}

/** The system's own wheels for a date or a time; null where the app draws them itself. */
export type DateSpinner = ComponentType<DateSpinnerProps> | null
