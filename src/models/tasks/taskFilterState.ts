import type { Instant } from '../../i18n/DateUtils'
import { type DateTime, dayjs } from '../../i18n/dayjs'
import type { ScheduleAttribute } from './order/orderedTasks'
import type { Operator, TaskImportance, TaskSize, TaskUrgency, ZoneChoice } from './taskAttributes'
import type { TaskTest } from './taskConditions'
import { hasOneOf, isAssigned, isDatedBetween, isPlannedIn, isTagged } from './taskConditions'
import { holdsKeywords } from './taskKeywords'

/** Any moment of the day here, or the day as "3 May 2024" in the current language. */
type PickedDay = Instant

/** What the user has chosen in the filter panel. An empty list chooses nothing. */
export type FilterState = {
  statusNotStarted?: boolean
  statusInProgress?: boolean
  statusOnHold?: boolean
  attachments?: boolean
  users?: readonly string[]
  usersOperator?: Operator
  tags?: readonly string[]
  tagsOperator?: Operator
  keywords?: readonly string[]
  keywordsOperator?: Operator
  projects?: readonly string[]
  sizes?: readonly TaskSize[]
  importances?: readonly TaskImportance[]
  urgencies?: readonly TaskUrgency[]
  zones?: readonly ZoneChoice[]
  /** Whose zones are meant. */
  loggedInUserId?: string
  /** Null asks for tasks without this date. */
  start?: PickedDay | null
  due?: PickedDay | null
}

/** What a task must meet: every choice. */
export function createStateTest(state: FilterState): TaskTest {
  const { users, tags, keywords, projects, sizes, importances, urgencies, zones } = state
  const tests: TaskTest[] = []
  if (state.statusNotStarted) tests.push((task) => task.isNotStarted())
  if (state.statusInProgress) tests.push((task) => task.isInProgress())
  if (state.statusOnHold) tests.push((task) => task.isOnHold())
  if (state.attachments) tests.push((task) => task.hasAttachments())
  if (users?.length) tests.push(isAssigned(users, state.usersOperator))
  if (tags?.length) tests.push(isTagged(tags, state.tagsOperator))
  if (projects?.length) tests.push(hasOneOf('projectId', projects))
  if (sizes?.length) tests.push(hasOneOf('size', sizes))
  if (importances?.length) tests.push(hasOneOf('importance', importances))
  if (urgencies?.length) tests.push(hasOneOf('urgency', urgencies))
  if (zones?.length && state.loggedInUserId) tests.push(isPlannedIn(zones, state.loggedInUserId))
  if (state.start !== undefined) tests.push(isOnDay('startAt', state.start))
  if (state.due !== undefined) tests.push(isOnDay('dueAt', state.due))
  // Texts take the longest, so they are searched last.
  if (keywords?.length) tests.push(holdsKeywords(keywords, state.keywordsOperator))
  return (task) => tests.every((test) => test(task))
}

function isOnDay(name: ScheduleAttribute, picked: PickedDay | null): TaskTest {
  if (picked === null) return (task) => !task.has(name)
  const start = readPickedDay(picked).startOf('day')
  return isDatedBetween(name, start, start.endOf('day'))
}

/** The day in the current language. */
export const readPickedDay = (picked: PickedDay): DateTime =>
  typeof picked === 'string' ? dayjs(picked, 'D MMM YYYY') : dayjs(picked.valueOf())
