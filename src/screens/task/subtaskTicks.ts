import { AppState } from 'react-native'
import { appInstance } from '../../app/appInstance'
import type { EntityManager } from '../../entities/EntityManager'
import { updateSubtaskStatus } from '../../models/tasks/checklist'
import type { TaskModel } from '../../models/tasks/TaskModel'

/** Who ticks by mistake has this long to take it back before others hear of it. */
const DELAY = 1000

interface Tick {
  isCompleted: boolean
  timeoutID: ReturnType<typeof setTimeout>
  send: () => void
}

/** By the id of the item. They outlive the row, which goes when it scrolls out of sight. */
const ticks = new Map<string, Tick>()

/** What the user has chosen last, while it is still to be sent. */
export const getSubtaskTick = (subtaskId: string): boolean | undefined =>
  ticks.get(subtaskId)?.isCompleted

/** Sends the last of several ticks of an item, also when that leaves it as it was. */
export function tickSubtask(
  task: TaskModel,
  subtaskId: string,
  isCompleted: boolean,
  entityManager: EntityManager,
): void {
  clearTimeout(ticks.get(subtaskId)?.timeoutID)
  const send = () => {
    ticks.delete(subtaskId)
    // Nobody is signed in any more, or somebody else, or the item has gone, be it with its task.
    const isOurs = appInstance.controller?.entityManager === entityManager
    const held = entityManager.getCollection('TASK').get(task.id)
    if (!isOurs || !appInstance.service?.isAuthenticated() || !held?.getSubtask(subtaskId)) return
    const status = isCompleted ? 'COMPLETED' : 'NOT_STARTED'
    updateSubtaskStatus(held, subtaskId, status, entityManager)
  }
  ticks.set(subtaskId, { isCompleted, send, timeoutID: setTimeout(send, DELAY) })
}

// The app may never run again.
AppState.addEventListener('change', (state) => {
  if (state === 'active') return
  for (const { timeoutID, send } of [...ticks.values()]) {
    clearTimeout(timeoutID)
    send()
  }
})
