import { moveToUrgency } from '../../../models/tasks/taskMoves'
import { mayEditTask, type Surroundings } from '../../../ui/base/taskRights'
import type { BoardDragEndEvent } from '../../../ui/board/boardTypes'
import { toTaskId } from '../toTaskId'
import { toUrgency } from './urgencyColumns'

/** Makes a task as urgent as the column that its card was dropped in, if the user may. */
export function dropInUrgency(
  { draggedItem, targetId, previousItemId, nextItemId }: BoardDragEndEvent,
  surroundings: Surroundings,
): void {
  const { task } = draggedItem.row()
  const urgency = toUrgency(targetId)
  if (!task || !urgency || !mayEditTask(task, 'update/urgency', surroundings)) return
  const previousTaskId = toTaskId(previousItemId)
  const nextTaskId = toTaskId(nextItemId)
  moveToUrgency(task, { urgency, previousTaskId, nextTaskId }, surroundings.entityManager)
}
