import { calendarDay, type Instant, toLocalDate } from '../../i18n/dates/userDate'
import { type DateTime, dayjs } from '../../i18n/dayjs'
import { formatDate } from '../../i18n/I18nHelpers'
import type { Translate } from '../../i18n/lookup'
import { getNow } from '../../models/dates/calendarDays'

const WEEK = 7 * 24 * 60 * 60 * 1000

export interface Week {
  /** Monday at 00:00, here. */
  start: DateTime
  /** The last moment of Sunday. */
  end: DateTime
}

/** The week that lies so many weeks after that of a moment. */
export function getWeek(relativeStart: Instant, relativePosition: number): Week {
  const start = toLocalDate(relativeStart).startOf('isoWeek').add(relativePosition, 'week')
  return { start, end: start.endOf('isoWeek') }
}

/** Days are known by their date, as "2024-05-15", which also puts them in order. */
export const toDay = (date: DateTime): string => date.format('YYYY-MM-DD')

export const parseDay = (day: string): DateTime => dayjs(day)

/** From one Monday to another. */
export const countWeeks = (from: DateTime, to: DateTime): number =>
  (calendarDay(to) - calendarDay(from)) / WEEK

interface WeekLabels {
  shown: string
  next: string
  previous: string
  /** Whether the shown week is the one that is now. */
  isCurrent: boolean
}

/** A line may end between two dates, but in none: not at its blank, nor beside its signs. */
const keepInLine = (date: string): string =>
  date.replaceAll(' ', '\u00a0').replace(/[月日월일]/g, '\u2060$&\u2060')

/** The weeks beside the current one have names, and so have their neighbours; others show their days. */
export function getWeekLabels(t: Translate, { start, end }: Week): WeekLabels {
  const names: Record<number, string> = {
    [-1]: t('Last Week'),
    0: t('This Week'),
    1: t('Next Week'),
  }
  const distance = countWeeks(getNow().startOf('isoWeek'), start)
  const write = (day: DateTime) => keepInLine(formatDate(day, 'D MMM'))
  const getRange = (weeks: number) =>
    [start, end].map((day) => write(day.add(weeks, 'week'))).join(' - ')
  const isNamed = names[distance] !== undefined
  const getNeighbour = (way: 1 | -1) => (isNamed && names[distance + way]) || getRange(way)
  return {
    shown: names[distance] ?? getRange(0),
    next: getNeighbour(1),
    previous: getNeighbour(-1),
    isCurrent: distance === 0,
  }
}
