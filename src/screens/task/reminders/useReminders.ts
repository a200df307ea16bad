import { useCallback } from 'react'
import type { EntityManager } from '../../../entities/EntityManager'
import type { ReminderModel } from '../../../models/tasks/ReminderModel'
import { useLiveList } from '../../../ui/base/useLiveList'

const TYPES = ['REMINDER'] as const
const NONE: readonly ReminderModel[] = []

/** The user's reminders of a task by their time, those for the same time as they were made. */
export function useReminders(taskId: string): readonly ReminderModel[] {
  const read = useCallback(
    (entityManager: EntityManager) => {
      const reminders = entityManager.getCollection('REMINDER').filterByTaskId(taskId)
      return [{ id: taskId, data: reminders.orderByCreatedAt().orderByRemindAt().models }]
    },
    [taskId],
  )
  return useLiveList(TYPES, read)[0]?.data ?? NONE
}
