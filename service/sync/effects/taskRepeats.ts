import { newId } from '../../../src/platform/random'
import type { Context } from '../../context'
import { copyTask } from '../../entities/copies'
import { isDone } from '../../entities/isDone'
import { MeantDates } from '../../entities/MeantDates'
import { findNextDate } from '../../entities/nextDate'
import type { DateReminderRecord, TaskRecord } from '../../entities/records'
import { readDate } from '../../entities/userDates'
import { getTiming } from '../../reminders/remindAt'
import { indexes } from '../../store/indexes'
import { type Change, createEntity } from '../changes'
import { service } from '../publish'

/** Whoever completes a repeating task finds the next one in its place. */
export function repeatTask(context: Context, { type, before, after, author }: Change): void {
  const task = after as TaskRecord
  if (type !== 'TASK' || !before || isDone(before as TaskRecord) || !isDone(task)) return
  if (task.deleted || !task.repeats || !task.dueAt) return
  const { store } = context
  const zone = store.get('USER', author.userId)?.timezone
  const dates = new MeantDates(zone, store.get('SUCCESSOR', task._id)?.delays)
  const due = dates.read('dueAt', task.dueAt)
  const now = readDate({ date: context.clock.timestamp(), hasTime: true }, zone)
  const distance = findNextDate(task.repeats, due, now, zone) - due
  const copy: TaskRecord = {
    ...copyTask(context, task, author.userId),
    createdBy: task.createdBy,
    projectListPosition: task.projectListPosition,
    urgencyListPosition: task.urgencyListPosition,
    startAt: dates.move('startAt', task.startAt, distance),
    dueAt: dates.move('dueAt', task.dueAt, distance),
    importantDates: task.importantDates.map((date) => ({
      ...date,
      startAt: dates.move(`${date._id} startAt`, date.startAt, distance),
      endAt: dates.move(`${date._id} endAt`, date.endAt, distance),
    })),
  }
  store.put('SUCCESSOR', { _id: copy._id, predecessorId: task._id, delays: dates.delays })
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
