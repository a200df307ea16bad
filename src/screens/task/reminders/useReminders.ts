import { useCallback } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { ReminderModel } from '../../../models/tasks/ReminderModel'
import { useLiveRows } from '../../../ui/base/useLiveList'

const TYPES = ['REMINDER'] as const

/** The user's reminders of a task by their time, those for the same time as they were made. */
export function useReminders(taskId: string): readonly ReminderModel[] {
  const read = useCallback(
    (entityManager: EntityManager) => {
      const reminders = entityManager.getCollection('REMINDER').filterByTaskId(taskId)
      return reminders.orderByCreatedAt().orderByRemindAt().models
    },
    [taskId],
  )
  return useLiveRows(TYPES, read)
}
