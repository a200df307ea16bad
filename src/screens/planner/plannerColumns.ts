import type { EntityManager } from '../../entities/EntityManager'
import type { Translate } from '../../i18n/lookup'
import type { FindPlace, PlacedTask } from '../../models/tasks/LiveTaskList'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { isToDo } from '../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'
import { getFriendlyZoneName } from '../../models/tasks/taskLabels'
import type { BoardColumnData, BoardRow } from '../../ui/board/boardTypes'

export const ZONES: readonly TaskZone[] = ['NOW', 'NEXT', 'LATER']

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

/** A column for each zone. What has the same tasks as the last time stays the same record, or list. */
export function getColumns(
  placed: readonly PlacedTask[],
  t: Translate,
  last: readonly BoardColumnData[] = [],
): readonly BoardColumnData[] {
  const columns = ZONES.map((zone, index) => {
    const tasks = placed.filter(({ group }) => group === zone).map(({ task }) => task)
    const label = getFriendlyZoneName(zone, t)
    const before = last[index]
    if (before?.label === label && hasTasks(before.rows, tasks)) return before
    return { id: index + 1, zone, label, rows: tasks.map((task) => ({ id: task.id, task, zone })) }
  })
  return columns.every((column, index) => column === last[index]) ? last : columns
}

const hasTasks = (rows: readonly BoardRow[], tasks: readonly TaskModel[]): boolean =>
  rows.length === tasks.length && rows.every(({ task }, index) => task === tasks[index])
