import { EventBus } from '../../../basics/eventBus'
import type { EntityManager } from '../../../entities/EntityManager'
import { DateUtils } from '../../../i18n/DateUtils'
import { calendarDay } from '../../../i18n/dates/userDate'
import type { UserDate } from '../../attributeTypes'
import type { DateName } from '../dates/taskDates'
import { createDueAtPatches, createStartAtPatches, OTHER_DATE } from '../dates/taskDates'
import { getTime } from '../dates/userDates'
import { UserSchedule } from '../order/scheduleOrder'
import type { TaskModel } from '../TaskModel'
import { getBoard } from '../taskBoard'
import type { DependencyCollection } from './DependencyCollection'
import { followDependence } from './followDependence'

const DAY = 24 * 60 * 60 * 1000

/** Successors move later: their starts, or the due dates of those without one. */
const LATER = {
  sign: 1,
  from: 'predecessorTaskId',
  to: 'successorTaskId',
  nearDate: 'startAt',
} as const

/** Predecessors move earlier. */
const EARLIER = {
  sign: -1,
  from: 'successorTaskId',
  to: 'predecessorTaskId',
  nearDate: 'dueAt',
} as const

type Direction = typeof LATER | typeof EARLIER

/**
 * On boards that want it, moves the successors that would start before this task ends, the
 * predecessors that would end after it starts, and what depends on those in turn. The service does the
 * same for all, so nothing is sent, and only one event tells of all the tasks that moved. Returns their
 * ids.
 */
export function updateLocalDependantTasks(task: TaskModel, entityManager: EntityManager): string[] {
  if (!task.hasStartAt() && !task.hasDueAt()) return []
  const board = getBoard(task, entityManager)
  if (!board?.shouldAutoUpdateDependantTaskDates()) return []
  const dependencies = entityManager.getCollection('DEPENDENCY').filterByProjectId(board.id)
  const userId = entityManager.user?.id
  const schedule = userId ? new UserSchedule({ userId, entityManager }) : undefined
  const context = { entityManager, schedule }
  const changedIds = [LATER, EARLIER].flatMap((direction) =>
    moveDependantTasks(task, context, dependencies, direction),
  )
  if (changedIds.length > 0) EventBus.trigger('dependantTasksUpdated', changedIds)
  return changedIds
}

type Context = { entityManager: EntityManager; schedule?: UserSchedule }

function moveDependantTasks(
  first: TaskModel,
  context: Context,
  dependencies: DependencyCollection,
  direction: Direction,
): string[] {
  const tasks = context.entityManager.getCollection('TASK')
  const links = dependencies.groupBy((dependency) => dependency.get(direction.from) ?? '')
  const getNext = (id: string) =>
    (links.get(id) ?? []).flatMap((link) => link.get(direction.to) ?? [])
  const changedIds = new Set<string>()
  followDependence(first.id, getNext, (id, nextId) => {
    const [task, next] = [tasks.get(id), tasks.get(nextId)]
    if (!task || next?.get('projectId') !== task.get('projectId')) return false
    const move = findMove(task, next, direction)
    if (!move) return false
    applyMove(next, context, move)
    changedIds.add(nextId)
    return true
  })
  return [...changedIds]
}

type Move = { name: DateName; before: UserDate; after: UserDate }

/** How the next task has to move; null when it may stay or has no date. */
function findMove(task: TaskModel, next: TaskModel, { sign, nearDate }: Direction): Move | null {
  const farDate = OTHER_DATE[nearDate]
  const limit = task.get(farDate) ?? task.get(nearDate)
  const name = next.has(nearDate) ? nearDate : farDate
  const before = next.get(name)
  if (!limit || !before) return null
  const after = getDateBeyond(limit, before, sign)
  return after && { name, before, after }
}

/**
 * Two times may meet. As soon as one of the two is a whole day, the next day is the first that fits;
 * which day a date is goes by what users see, so that it is the same in every time zone.
 */
function getDateBeyond(limit: UserDate, date: UserDate, sign: 1 | -1): UserDate | null {
  if (limit.hasTime && date.hasTime) {
    return (getTime(date) - getTime(limit)) * sign >= 0 ? null : limit
  }
  const day = DateUtils.getDateFromUserDate(limit)
  const shown = DateUtils.getDateFromUserDate(date)
  if ((calendarDay(shown) - calendarDay(day)) * sign > 0) return null
  if (!date.hasTime) return { date: toText(calendarDay(day) + sign * DAY), hasTime: false }
  const clock = [shown.hour(), shown.minute(), shown.second(), shown.millisecond()] as const
  const moved = new Date(day.year(), day.month(), day.date() + sign, ...clock)
  return { date: moved.toISOString(), hasTime: true }
}

const toText = (time: number) => new Date(time).toISOString()

function applyMove(task: TaskModel, context: Context, move: Move): void {
  const setDate = (name: DateName, date: UserDate) =>
    (name === 'startAt' ? createStartAtPatches : createDueAtPatches)(task, {
      ...context,
      date,
      moveOther: false,
    })
  const otherName = OTHER_DATE[move.name]
  const other = task.get(otherName)
  const patches = setDate(move.name, move.after)
  if (other) patches.push(...setDate(otherName, shiftAlong(other, move)))
  const { entityManager } = context
  entityManager.updateEntity({ entity: task, patches, sendToServer: false, silent: true })
}

/** A timed date moves by the same time, a whole day by the same number of days. */
function shiftAlong(date: UserDate, { before, after }: Move): UserDate {
  const place = (each: UserDate) =>
    date.hasTime ? getTime(each) : calendarDay(DateUtils.getDateFromUserDate(each))
  return { date: toText(getTime(date) + place(after) - place(before)), hasTime: date.hasTime }
}
