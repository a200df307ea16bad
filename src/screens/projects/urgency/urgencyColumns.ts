import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { FindPlace, PlacedTask } from '../../../models/tasks/LiveTaskList'
import type { TaskUrgency } from '../../../models/tasks/taskAttributes'
import { isHidden, isInOpenGroup, isToDo } from '../../../models/tasks/taskConditions'
import { createStateTest, type FilterState } from '../../../models/tasks/taskFilterState'
import { getUrgencyLabel } from '../../../models/tasks/taskLabels'
import type { BoardColumnData } from '../../../ui/board/boardTypes'

const URGENCIES: readonly TaskUrgency[] = ['NORMAL', 'HIGH', 'VHIGH']

export const toUrgency = (value: unknown): TaskUrgency | undefined =>
  URGENCIES.find((urgency) => urgency === value)

/** The tasks of a board, in the order that all its urgencies share. */
export function placeOnBoard(projectId: string, filterState: FilterState) {
  return (entityManager: EntityManager): FindPlace => {
    const isCompletedAway = isHidden()
    const hasOpenGroup = isInOpenGroup(entityManager, false)
    const isWanted = createStateTest(filterState)
    return (task) => {
      if (task.get('projectId') !== projectId || task.isArchived()) return null
      const order = task.get('urgencyListPosition')
      if (typeof order !== 'number' || isCompletedAway(task) || !hasOpenGroup(task)) return null
      return isWanted(task) ? { group: writeGroup(task.get('urgency'), 0), order } : null
    }
  }
}

/** Those of somebody on all boards: board after board, after what lies on none of the user's own. */
export function placeOnAllBoards(userId: string, filterState: FilterState) {
  return (entityManager: EntityManager): FindPlace => {
    const { user } = entityManager
    const boards = user ? entityManager.getCollection('PROJECT').getActiveProjects(user).models : []
    const places = new Map(boards.map(({ id }, index) => [id, index + 1]))
    const isTheirs = isToDo(userId, entityManager)
    const isWanted = createStateTest(filterState)
    return (task) => {
      const projectId = task.get('projectId')
      const order = task.get('urgencyListPosition')
      if (projectId && typeof order !== 'number') return null
      if (!isTheirs(task) || !isWanted(task)) return null
      const place = places.get(projectId ?? '') ?? 0
      return { group: writeGroup(task.get('urgency'), place), order: order ?? 0 }
    }
  }
}

// A list of tasks knows one order, which goes across boards.

const writeGroup = (urgency: TaskUrgency, boardPlace: number) => `${urgency} ${boardPlace}`

const readGroup = ({ group }: PlacedTask) => {
  const [urgency, boardPlace] = String(group).split(' ')
  return { urgency, boardPlace: Number(boardPlace) }
}

export function getUrgencyColumns(placed: readonly PlacedTask[], t: Translate): BoardColumnData[] {
  const ordered = placed
    .map(({ task, ...place }) => ({ task, ...readGroup({ task, ...place }) }))
    .sort((one, other) => one.boardPlace - other.boardPlace)
  return URGENCIES.map((urgency, index) => ({
    id: index + 1,
    urgency,
    label: getUrgencyLabel(urgency, t),
    rows: ordered
      .filter((each) => each.urgency === urgency)
      .map(({ task }) => ({ id: task.id, task, urgency })),
  }))
}
