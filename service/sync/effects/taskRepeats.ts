import { newId } from '../../../src/platform/random'
import type { Context } from '../../context'
import { copyTask } from '../../entities/copies'
import { isDone } from '../../entities/isDone'
import { findNextDate } from '../../entities/nextDate'
import type { DateReminderRecord, TaskRecord } from '../../entities/records'
import { isUserDate } from '../../entities/shapes'
import { readDate, writeDate } from '../../entities/userDates'
import { getTiming } from '../../reminders/remindAt'
import { indexes } from '../../store/indexes'
import { type Change, createEntity } from '../changes'
import { service } from '../publish'

/** Whoever completes a repeating task finds the next one in its place. */
export function repeatTask(context: Context, { type, before, after, author }: Change): void {
  const task = after as TaskRecord
  if (type !== 'TASK' || !before || isDone(before as TaskRecord) || !isDone(task)) return
  if (task.deleted || !task.repeats || !task.dueAt) return
  const { store, clock } = context
  const zone = store.get('USER', author.userId)?.timezone
  const due = readDate(task.dueAt, zone)
  const next = findNextDate(
    task.repeats,
    due,
    readDate({ date: clock.timestamp(), hasTime: true }, zone),
    zone,
  )
  const move = <T>(date: T): T =>
    isUserDate(date)
      ? { ...date, ...writeDate(readDate(date, zone) + next - due, date.hasTime, zone) }
      : date
  const copy: TaskRecord = {
    ...copyTask(context, task, author.userId),
    createdBy: task.createdBy,
    projectListPosition: task.projectListPosition,
    urgencyListPosition: task.urgencyListPosition,
    startAt: move(task.startAt),
    dueAt: move(task.dueAt),
    importantDates: task.importantDates.map((date) => ({
      ...date,
      startAt: move(date.startAt),
      endAt: move(date.endAt),
    })),
  }
  createEntity(context, 'TASK', copy, service(author.userId))
  for (const reminder of store.find(indexes.dateRemindersOfTask, task._id)) {
    if (!reminder.deleted) copyReminder(context, reminder, copy)
  }
}

function copyReminder(context: Context, reminder: DateReminderRecord, task: TaskRecord): void {
  const timing = getTiming(context, reminder, task)
  if (!timing) return
  const copy = {
    ...reminder,
    _id: newId(),
    version: 1,
    createdAt: context.clock.timestamp(),
    entityId: task._id,
    ...timing,
  }
  createEntity(context, 'DATE_REMINDER', copy, service())
}
