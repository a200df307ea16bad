import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { FindPlace, PlacedTask } from '../../models/tasks/LiveTaskList'
import { zonesInOrder } from '../../models/tasks/taskAttributes'
import { isToDo } from '../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import { moveInZone } from '../../models/tasks/taskMoves'
import type { BoardColumnData, BoardDragEndEvent } from '../../ui/board/boardTypes'
import { getTasksBeside } from '../../ui/board/dropEvent'
import { mayEditTask, type Surroundings } from '../../ui/rights/taskRights'

/** Groups what the signed-in user has planned by its zone, in the order that they gave it. */
export function placeInZones(filterState: FilterState) {
  return (entityManager: EntityManager): FindPlace => {
    const userId = entityManager.user?.id ?? ''
    const isTheirs = isToDo(userId, entityManager)
    const isWanted = createStateTest(filterState)
    return (task) => {
      const { zone, listPosition } = task.getZones(userId) ?? {}
      if (!zone || typeof listPosition !== 'number') return null
      return isTheirs(task) && isWanted(task) ? { group: zone, order: listPosition } : null
    }
  }
}

export const getPlannerColumns = (placed: readonly PlacedTask[], t: Translate): BoardColumnData[] =>
  zonesInOrder.map((zone, index) => ({
    id: index + 1,
    zone,
    label: getFriendlyZoneName(zone, t),
    rows: placed
      .filter(({ group }) => group === zone)
      .map(({ task }) => ({ id: task.id, task, zone })),
  }))

/** Plans a task where its card was dropped, if the user may; else an alert says why not. */
export function dropInZone(event: BoardDragEndEvent, surroundings: Surroundings): void {
  const { task } = event.draggedItem.row()
  const zone = zonesInOrder.find((each) => each === event.targetId)
  if (!task || !zone || !mayEditTask(task, 'update/zones', surroundings)) return
  moveInZone(task, { zone, ...getTasksBeside(event) }, surroundings.entityManager)
}
