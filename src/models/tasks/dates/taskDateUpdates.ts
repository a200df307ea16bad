import { findAttributePatch, type Patch } from '../../../entities/patchEngine'
import type { UserDate } from '../../attributeTypes'
import { areDefaultRemindersOn, updateDatesAndReminders } from '../reminders/dateReminderBatches'
import type { TaskModel } from '../TaskModel'
import type {
  DateContext,
  DateName,
  DueAtOptions,
  PickedRepeats,
  StartAtOptions,
} from './taskDates'
import {
  createDueAtPatches,
  createStartAtPatches,
  generateUpdateDueAtPatches,
  generateUpdateStartAtPatches,
} from './taskDates'
import { changeKindKeepingDay, getTime, type PickedDate, readPickedDate } from './userDates'

export function updateStartAt(task: TaskModel, options: StartAtOptions): void {
  saveDates(task, generateUpdateStartAtPatches(task, options), options)
}

export function updateDueAt(task: TaskModel, options: DueAtOptions): void {
  saveDates(task, generateUpdateDueAtPatches(task, options), options)
}

/** Sets or clears one of the two. The rule by which the task repeats goes with its due date. */
export function updateDate(
  task: TaskModel,
  { name, date, ...context }: DateContext & { name: DateName; date: PickedDate | null },
): void {
  if (name === 'startAt') updateStartAt(task, { ...context, startAt: date })
  else updateDueAt(task, { ...context, dueAt: date && { ...date, repeats: task.get('repeats') } })
}

/** How the task comes back after its due date, which stays; null when it doesn't. */
export function updateRepeats(
  task: TaskModel,
  { repeats, entityManager }: DateContext & { repeats: PickedRepeats | null },
): void {
  const date = task.get('dueAt')
  if (!date) return
  const change = { date, repeats, entityManager, moveOther: true }
  saveDates(task, createDueAtPatches(task, change), change)
}

/** Sets both in one step. The due date takes the kind of the start and never lies before it. */
export function updateStartAndDueAt(
  task: TaskModel,
  { startAt, dueAt, ...context }: StartAtOptions & DueAtOptions,
): void {
  const start = readPickedDate(startAt)
  const given = readPickedDate(dueAt)
  const due = start && given ? placeDueDate(start, given) : given
  // A rule counts from the due date that it was chosen for, so it goes when that date doesn't stand.
  const repeats = due === given ? dueAt?.repeats : null
  saveDates(
    task,
    [
      ...createDueAtPatches(task, { ...context, date: due, repeats, moveOther: false }),
      ...createStartAtPatches(task, { ...context, date: start, moveOther: false }),
    ],
    context,
  )
}

function placeDueDate(start: UserDate, due: UserDate): UserDate {
  const sameKind = changeKindKeepingDay(due, start.hasTime)
  return getTime(sameKind) < getTime(start) ? start : sameKind
}

const REMINDED_DATES = [
  { name: 'startAt', dateType: 'TASK_START' },
  { name: 'dueAt', dateType: 'TASK_DUE' },
] as const

function saveDates(
  task: TaskModel,
  patches: Patch[],
  { entityManager, batchId }: DateContext,
): void {
  if (patches.length === 0) return
  const changes = REMINDED_DATES.flatMap(({ name, dateType }) => {
    const date = findAttributePatch(patches, name)?.value as UserDate | null | undefined
    return date ? [{ date, dateType, earlier: task.get(name) }] : []
  })
  updateDatesAndReminders(task, {
    entityManager,
    batchId,
    patches,
    added: areDefaultRemindersOn(entityManager) ? changes.filter(({ earlier }) => !earlier) : [],
    ofNewKind: changes.filter(({ earlier, date }) => earlier && earlier.hasTime !== date.hasTime),
  })
}
