import type { TextKey } from '../../../i18n/tables'
import type { RepeatRule } from '../../../models/tasks/taskAttributes'

export type RepeatType = RepeatRule['type'] | 'NEVER'

/** In the order in which they are offered. */
export const repeatLabels: Readonly<Record<RepeatType, TextKey>> = {
  NEVER: 'Never',
  DAY: 'day(s)',
  WEEKDAY: 'weekday(s)',
  WEEK: 'week(s)',
  MONTH: 'month(s)',
  YEAR: 'year(s)',
}

/** What the dialog shows of a rule. */
export interface RepeatChoice {
  type: RepeatType
  /** As it is typed, so it may be empty. */
  frequency: string
}

/** A rule from elsewhere may have a unit that is unknown here. */
export const toChoice = (rule: RepeatRule | null): RepeatChoice =>
  rule && Object.hasOwn(repeatLabels, rule.type)
    ? { type: rule.type, frequency: String(rule.frequency) }
    : { type: 'NEVER', frequency: '' }

const LARGEST = 99

/** Keeps what is typed a number from 1 on. */
export function readFrequency(text: string): string {
  if (text === '') return ''
  const number = Number.parseInt(text, 10)
  return String(Number.isNaN(number) ? 1 : Math.min(Math.max(number, 1), LARGEST))
}
