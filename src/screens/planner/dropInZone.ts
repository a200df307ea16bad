import { zonesInOrder } from '../../models/tasks/taskAttributes'
import { moveInZone } from '../../models/tasks/taskMoves'
import type { BoardDragEndEvent } from '../../ui/board/boardTypes'
import { getTasksBeside } from '../../ui/board/dropEvent'
import { mayEditTask, type Surroundings } from '../../ui/rights/taskRights'

/** Plans a task where its card was dropped, if the user may; else an alert says why not. */
export function dropInZone(event: BoardDragEndEvent, surroundings: Surroundings): void {
  const { task } = event.draggedItem.row()
  const zone = zonesInOrder.find((each) => each === event.targetId)
  if (!task || !zone || !mayEditTask(task, 'update/zones', surroundings)) return
  moveInZone(task, { zone, ...getTasksBeside(event) }, surroundings.entityManager)
}
