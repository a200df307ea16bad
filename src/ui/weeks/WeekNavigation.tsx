import type { Instant } from '../../i18n/DateUtils'

export interface WeekNavigationProps {
  /** A moment of the week that counts as 0. */
  relativeStart: Instant
  /** The shown week, counted from there. */
  relativePosition: number
  onChangeWeek?: (change: { newRelativePosition: number }) => void
  /** Later weeks are to the left. */
  reverseNavigationDirection?: boolean
}

/** Names the shown week, with the ways to the one before and the one after. */
export function WeekNavigation(_props: WeekNavigationProps) {
  return null
}
