import { moveOnBoard } from '../../../models/tasks/taskMoves'
import { mayEditTask, type Surroundings } from '../../../ui/base/taskRights'
import type { BoardDragEndEvent } from '../../../ui/board/boardTypes'
import { toTaskId } from '../toTaskId'

/** Moves a task to where its card was dropped, if the user may; else an alert says why not. */
export function dropInCategory(
  { draggedItem, targetId: groupId, previousItemId, nextItemId }: BoardDragEndEvent,
  projectId: string,
  surroundings: Surroundings,
): void {
  const { task } = draggedItem.row()
  if (!task || !mayEditTask(task, 'update/groupId', surroundings)) return
  const previousTaskId = toTaskId(previousItemId)
  const nextTaskId = toTaskId(nextItemId)
  const place = { projectId, groupId, previousTaskId, nextTaskId }
  moveOnBoard(task, place, surroundings.entityManager)
}
