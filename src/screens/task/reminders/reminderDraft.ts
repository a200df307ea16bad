import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { getNow } from '../../../models/dates/calendarDays'
import type { ReminderModel } from '../../../models/tasks/reminders/ReminderModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { ReminderAttributes } from '../../../models/tasks/taskCompanions'
import { saveText } from '../../../models/twoWriters/saveText'
import type { LocalDate } from '../../../ui/dates/dateTimeModalValue'

/** What the user chooses for a reminder. */
export interface ReminderDraft {
  date: LocalDate
  notes: string
  /** What stood there when the notes were begun. */
  notesBefore: string
}

/** What the dialogs begin with: that of a reminder, or today for a new one. */
export function startDraft(reminder?: ReminderModel): ReminderDraft {
  const day = reminder?.getRemindAt() ?? getNow()
  const hasTime = reminder?.get('remindAt')?.hasTime === true
  // The dialogs speak of local time, so a whole day becomes that day here.
  const date = hasTime ? day.toDate() : new Date(day.year(), day.month(), day.date())
  const notes = reminder?.get('notes') ?? ''
  return { date: { date, hasTime }, notes, notesBefore: notes }
}

const toRemindAt = ({ date }: LocalDate) => ({ date: date.toISOString(), hasTime: true })

export function addReminder(
  task: TaskModel,
  { date, notes }: Pick<ReminderDraft, 'date' | 'notes'>,
  entityManager: EntityManager,
): void {
  const userId = entityManager.user?.id
  const attributes = {
    taskId: task.id,
    userId,
    createdBy: userId,
    remindAt: toRemindAt(date),
    notes,
  }
  entityManager.addEntity({ entityType: 'REMINDER', attributes })
}

/** Sends only what the user has changed since the dialogs began: the rest may be newer by now. */
export function changeReminder(
  reminder: ReminderModel,
  start: ReminderDraft,
  { date, notes, notesBefore }: ReminderDraft,
  entityManager: EntityManager,
): void {
  const patches = new PatchBuilder<ReminderAttributes>()
  const isSameTime = start.date.hasTime && date.date.getTime() === start.date.date.getTime()
  if (!isSameTime) patches.update('remindAt', toRemindAt(date))
  const isSameText = notes === notesBefore || notes.trim() === notesBefore
  if (!patches.empty()) {
    entityManager.updateEntity({ entity: reminder, patches: patches.getPatches() })
  }
  if (isSameText) return
  const texts = { begun: notesBefore, mine: notes.trim() }
  saveText(reminder, 'notes', texts, entityManager)
}
