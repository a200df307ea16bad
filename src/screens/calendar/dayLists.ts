import { parseDay, toDay } from '../../ui/weeks/weeks'
import type { CalendarSection } from './calendarSections'

interface WindowSize {
  width: number
  height: number
}

export interface DayLists {
  /** The days of each list. One that is empty keeps the place of a day that is over. */
  lists: readonly (readonly CalendarSection[])[]
  /** How many stand beside each other. */
  perRow: number
}

/** How wide a day has to be to get a list to itself, and the whole for days to stand beside each other. */
const [DAY, SEVERAL] = [180, 640]
/** On a Monday, what is overdue needs a list besides. The days give way a little for it. */
const DAY_OF_EIGHT = 170
/** So much of the window's height each row of days needs: a part of it is taken by bars. */
const ROW = 330
const SUNDAY = 0

/**
 * Each day of a week in a list of its own, beside each other. Where all seven have room, each weekday
 * has its place; narrower windows show those that there are, in rows that are equally long.
 */
export function arrangeDays(
  sections: readonly CalendarSection[],
  { width, height }: WindowSize,
): DayLists {
  // A calendar that was left open has at most one day of a week that is over, and none of its own.
  const isOver = parseDay(sections.at(-1)?.id ?? '').day() !== SUNDAY
  if (isOver) return { lists: sections.map((each) => [each]), perRow: 1 }
  const week = findWeek(sections)
  const least = week.length > 7 ? DAY_OF_EIGHT : DAY
  if (width >= week.length * least) return { lists: week, perRow: week.length }
  const most = Math.min(sections.length, Math.floor(width / DAY))
  const rows = Math.ceil(sections.length / most)
  const hasRoom = width >= SEVERAL && (rows === 1 || height >= rows * ROW)
  if (!hasRoom) return { lists: [sections], perRow: 1 }
  return { lists: sections.map((each) => [each]), perRow: Math.ceil(sections.length / rows) }
}

/** From Monday to Sunday. On a Monday, what is overdue comes before. */
function findWeek(sections: readonly CalendarSection[]): CalendarSection[][] {
  const sunday = parseDay(sections.at(-1)?.id ?? '')
  const monday = sunday.subtract(6, 'day')
  const days = Array.from({ length: 7 }, (_, index) => toDay(monday.add(index, 'day')))
  const earlier = sections.filter(({ id }) => id < (days[0] ?? '')).map((each) => [each])
  return [...earlier, ...days.map((day) => sections.filter(({ id }) => id === day))]
}
