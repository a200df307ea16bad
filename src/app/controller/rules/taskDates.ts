import type { DependencyModel } from '../../../models/tasks/DependencyModel'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { log } from '../../log'
import type { Controller } from '../Controller'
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

function moveDependantTasks({ entityManager }: Controller, task: TaskModel): void {
  if (entityManager) task.updateLocalDependantTasks(entityManager)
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
  if (predecessor) moveDependantTasks(controller, predecessor)
}
