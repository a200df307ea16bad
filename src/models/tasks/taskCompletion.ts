import type { EntityManager } from '../../entities/EntityManager'
import { calendarDay } from '../../i18n/dates/userDate'
import { dayjs } from '../../i18n/dayjs'
import { getNow } from '../dates/calendarDays'
import { toTimeText, writeTime } from '../dates/timeText'
import { getUserSetting } from '../people/userSettings'
import type { TaskModel } from './TaskModel'

/** Whether the check box of the task is ticked. */
export const isDone = (task: TaskModel): boolean => task.isCompleted() || task.isArchived()

/** What the check box of a task does. Where the user wants that, a tick archives it at once. */
export function updateDone(task: TaskModel, done: boolean, entityManager: EntityManager): void {
  const autoArchive = getUserSetting(entityManager.user, 'autoArchiveTasks')
  const doneStatus = autoArchive ? 'ARCHIVED' : 'COMPLETED'
  task.updateStatus(entityManager, done ? doneStatus : 'NOT_STARTED')
}

const DAY = 24 * 60 * 60 * 1000

/** Calendar days since then; below zero when that day is still to come. */
export function daysSinceCompleted(task: TaskModel): number {
  const completedAt = task.get('completedAt')
  return completedAt ? (calendarDay(getNow()) - calendarDay(dayjs(completedAt))) / DAY : 0
}

/** The time after which tasks are hidden that were completed then. */
export const getEndOfToday = (): string => writeTime(getNow().endOf('day'))

/** Completed tasks stay in sight until they are archived, unless their day is still to come. */
export function isCompletedAndHidden(task: TaskModel, endOfToday = getEndOfToday()): boolean {
  const completedAt = task.isCompleted() && task.get('completedAt')
  return completedAt ? toTimeText(completedAt) > endOfToday : false
}
