import type { EntityManager } from '../../entities/EntityManager'
import type { FindPlace } from '../../models/tasks/LiveTaskList'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { isHidden, isInOpenGroup } from '../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../models/tasks/taskFilterState'

interface Arrangement {
  /** All tasks of a board share one order, whatever column they are in. */
  order: 'projectListPosition' | 'urgencyListPosition'
  getGroup: (task: TaskModel) => string
}

/** The open tasks of a board, as one of its views arranges them. */
export function placeOnBoard(
  projectId: string,
  filterState: FilterState,
  { order: attribute, getGroup }: Arrangement,
) {
  return (entityManager: EntityManager): FindPlace => {
    const isCompletedAway = isHidden()
    const hasOpenGroup = isInOpenGroup(false, entityManager)
    const isWanted = createStateTest(filterState)
    return (task) => {
      if (task.get('projectId') !== projectId || task.isArchived()) return null
      const order = task.get(attribute)
      if (typeof order !== 'number' || isCompletedAway(task) || !hasOpenGroup(task)) return null
      return isWanted(task) ? { group: getGroup(task), order } : null
    }
  }
}
