import { canRead } from '../access/readers'
import type { Context } from '../context'
import { isDone } from '../entities/isDone'
import { taskXml } from '../entities/markup'
import type { DateReminderRecord, OwnRecord } from '../entities/records'
import { notify } from '../notifications/notify'
import { indexes, WAITING } from '../store/indexes'
import { amend } from '../sync/amend'
import { findRemindedDate, getDueTime } from './remindAt'

/** Sends the notifications of the reminders that are due; gives the time of the next one. */
export function deliverReminders(context: Context): number {
  const { store, clock } = context
  const now = clock.now()
  let next = Number.POSITIVE_INFINITY
  const isDue = (time: number) => {
    if (time > now) next = Math.min(next, time)
    return time <= now
  }
  for (const reminder of store.find(indexes.remindersToDeliver, WAITING)) {
    if (!isDue(getDueTime(context, reminder))) continue
    remind(context, reminder, reminder.taskId, { notes: reminder.notes })
    amend(context, 'REMINDER', reminder._id, { processed: true })
  }
  for (const reminder of store.find(indexes.dateRemindersToDeliver, WAITING)) {
    if (!isDue(Date.parse(reminder.remindAt ?? ''))) continue
    const task = store.get('TASK', reminder.entityId)
    // Nobody has to be told when something was due that is done, or has lost its date.
    const isWanted = task && !isDone(task) && findRemindedDate(task, reminder) !== null
    if (isWanted) remind(context, reminder, task._id, getDateData(reminder))
    amend(context, 'DATE_REMINDER', reminder._id, { processed: true })
  }
  return next
}

function remind(context: Context, { userId }: OwnRecord, taskId: string, more: object): void {
  const { store } = context
  const task = store.get('TASK', taskId)
  if (!task || task.deleted || !canRead(store, 'TASK', task, userId)) return
  // Nobody works on what has been put away, and no list shows it.
  const places = [store.get('PROJECT', task.projectId), store.get('GROUP', task.groupId)]
  if (places.some((place) => place?.archived)) return
  const data = { taskId, taskEntityXml: taskXml(task), ...more }
  notify(context, [userId], { type: 'REMINDER', data })
}

function getDateData(reminder: DateReminderRecord) {
  const { type, remindBeforeDuration, remindBeforeType, remindBeforeAtTime } = reminder
  return {
    reminderData: { type, remindBeforeDuration, remindBeforeType, remindBeforeAtTime },
  }
}
