import { moveToUrgency } from '../../../models/tasks/taskMoves'
import type { BoardDragEndEvent } from '../../../ui/board/boardTypes'
import { getTasksBeside } from '../../../ui/board/dropEvent'
import { mayEditTask, type Surroundings } from '../../../ui/rights/taskRights'
import { toUrgency } from './urgencyColumns'

/** Makes a task as urgent as the column that its card was dropped in, if the user may. */
export function dropInUrgency(event: BoardDragEndEvent, surroundings: Surroundings): void {
  const { task } = event.draggedItem.row()
  const urgency = toUrgency(event.targetId)
  if (!task || !urgency || !mayEditTask(task, 'update/urgency', surroundings)) return
  moveToUrgency(task, { urgency, ...getTasksBeside(event) }, surroundings.entityManager)
}
