import { moveOnBoard } from '../../../models/tasks/taskMoves'
import type { BoardDragEndEvent } from '../../../ui/board/boardTypes'
import { getTasksBeside } from '../../../ui/board/dropEvent'
import { mayEditTask, type Surroundings } from '../../../ui/rights/taskRights'

/** Moves a task to where its card was dropped, if the user may; else an alert says why not. */
export function dropInCategory(
  event: BoardDragEndEvent,
  projectId: string,
  surroundings: Surroundings,
): void {
  const { task } = event.draggedItem.row()
  if (!task || !mayEditTask(task, 'update/groupId', surroundings)) return
  const place = { projectId, groupId: event.targetId, ...getTasksBeside(event) }
  moveOnBoard(task, place, surroundings.entityManager)
}
