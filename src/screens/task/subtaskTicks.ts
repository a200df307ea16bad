import { updateSubtaskStatus } from '../../models/tasks/checklist'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { changeSoon } from '../../ui/base/changeSoon'
import { isStillSignedIn } from '../../ui/base/isStillSignedIn'
import { mayEditTask, type Surroundings, type TaskRight } from '../../ui/rights/taskRights'

export const TICK_RIGHT: TaskRight = 'update/subtasks/update/status'

interface Tick {
  isCompleted: boolean
  takeBack: () => void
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
  surroundings: Surroundings,
): void {
  const { entityManager } = surroundings
  ticks.get(subtaskId)?.takeBack()
  const takeBack = changeSoon(() => {
    ticks.delete(subtaskId)
    if (!isStillSignedIn(entityManager)) return
    const held = entityManager.getCollection('TASK').get(task.id)
    // The item may have gone, be it with its task.
    if (!held?.getSubtask(subtaskId)) return
    if (mayEditTask(held, TICK_RIGHT, surroundings)) {
      const status = isCompleted ? 'COMPLETED' : 'NOT_STARTED'
      updateSubtaskStatus(held, subtaskId, status, entityManager)
    } else {
      // The right has just gone: the row shows the item as it is.
      held.trigger('change:subtasks', held)
    }
  })
  ticks.set(subtaskId, { isCompleted, takeBack })
}
