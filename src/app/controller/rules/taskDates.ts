import type { DependencyModel } from '../../../models/tasks/DependencyModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { log } from '../../log'
import type { Controller } from '../Controller'
import { isPending, markUnsettled } from '../settling'
import { processDateRemindersDateChanged, processDateRemindersDateRemoved } from './dateReminders'

export function onChangeTaskStartAt(controller: Controller, task: TaskModel): void {
  alignReminders(controller, task, 'startAt')
  moveDependantTasks(controller, task)
}

export function onChangeTaskDueAt(controller: Controller, task: TaskModel): void {
  alignReminders(controller, task, 'dueAt')
  moveDependantTasks(controller, task)
}

const REMINDER_TYPES = { startAt: 'TASK_START', dueAt: 'TASK_DUE' } as const

function alignReminders(
  controller: Controller,
  task: TaskModel,
  attribute: keyof typeof REMINDER_TYPES,
): void {
  const before = task.previous(attribute)
  const date = task.get(attribute)
  if (!before) return
  const reminded = { entityId: task.id, type: REMINDER_TYPES[attribute] }
  if (!date) processDateRemindersDateRemoved(controller, reminded)
  else if (date.hasTime !== before.hasTime) {
    processDateRemindersDateChanged(controller, { ...reminded, date })
  }
}

function moveDependantTasks(
  controller: Controller,
  task: TaskModel,
  isOwn = task.previous('version') === task.getVersion(),
): void {
  const { entityManager, isCorrecting } = controller
  // Nobody has moved a task that only shows again what the server has.
  if (!entityManager || isCorrecting) return
  const movedIds = task.updateLocalDependantTasks(entityManager)
  // Changes of the user's own are put in order later, and may then come out otherwise.
  for (const moved of entityManager.getCollection('TASK').filterByIds(movedIds)) {
    if (isOwn || isPending(controller, moved.id)) markUnsettled(controller, moved)
  }
}

export function onChangeTaskImportantDates(controller: Controller, task: TaskModel): void {
  const before = new Map(task.previous('importantDates')?.map((date) => [date._id, date.startAt]))
  for (const { _id: importantDateId, startAt: date } of task.get('importantDates') ?? []) {
    const earlier = before.get(importantDateId)
    if (!earlier || !date || earlier.hasTime === date.hasTime) continue
    const reminded = { entityId: task.id, type: 'TASK_IMPORTANT_DATE', importantDateId } as const
    processDateRemindersDateChanged(controller, { ...reminded, date })
  }
}

/** Only what is added while somebody works here: a load brings dates that fit already. */
export function onAddDependency(controller: Controller, dependency: DependencyModel): void {
  log('CTRL: onAddDependency')
  if (!controller.getUser()) return
  const tasks = controller.entityManager?.getCollection('TASK')
  const predecessor = tasks?.get(dependency.get('predecessorTaskId'))
  if (predecessor) moveDependantTasks(controller, predecessor, !dependency.isPersisted())
}
