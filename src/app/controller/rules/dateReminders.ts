import type { UserDate } from '../../../models/attributeTypes'
import type { DateReminderCollection } from '../../../models/tasks/reminders/DateReminderCollection'
import { createRemindBeforeUpdatePatches } from '../../../models/tasks/reminders/DateReminderUtils'
import type { DateReminderType } from '../../../models/tasks/reminders/dateReminderAttributes'
import type { Controller } from '../Controller'
import { deleteLocally } from './localChanges'

/** A date of a task. */
type RemindedDate = { entityId: string; type: DateReminderType }

type ChangedDate = RemindedDate & { date: UserDate; importantDateId?: string }

/** The signed-in user's; those of others are for their own clients. */
function getReminders(
  { entityManager }: Controller,
  { entityId, type }: RemindedDate,
): DateReminderCollection | undefined {
  const user = entityManager?.user
  if (!user) return undefined
  return entityManager
    .getCollection('DATE_REMINDER')
    ?.filterByEntityId(entityId)
    .filterByType(type)
    .filterByUserId(user.id)
}

export function processDateRemindersDateRemoved(controller: Controller, date: RemindedDate): void {
  getReminders(controller, date)?.each((reminder) => deleteLocally(controller, reminder))
}

/** After a date has got or lost its time of day: "10 minutes before" means nothing for a day. */
export function processDateRemindersDateChanged(
  controller: Controller,
  { date, importantDateId, ...reminded }: ChangedDate,
): void {
  const { entityManager } = controller
  const user = entityManager?.user
  if (!user) return
  const ofDate = getReminders(controller, reminded)
  const reminders = importantDateId ? ofDate?.filterByData({ importantDateId }) : ofDate
  reminders?.each((reminder) => {
    const patches = createRemindBeforeUpdatePatches({ entityManager, reminder, user, date })
    if (patches.length === 0) return
    entityManager.updateEntity({ entity: reminder, patches, sendToServer: false })
  })
}
