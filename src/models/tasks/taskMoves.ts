import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { DateUtils, type Instant } from '../../i18n/DateUtils'
import { calendarDay } from '../../i18n/dates/userDate'
import { dayjs } from '../../i18n/dayjs'
import { isInPlace, type ListItem, passEqual, passHidden } from './listPlacement'
import { listPositions } from './listPositions'
import type { BoardAttribute, BoardOptions } from './orderedTasks'
import { getScheduledItems } from './scheduleOrder'
import type { TaskModel } from './TaskModel'
import type { TaskAttributes, TaskUrgency, TaskZone } from './taskAttributes'
import { changeTask, getBoard } from './taskBoard'
import type { DateName } from './taskDates'
import { updateDate } from './taskDateUpdates'

// Where a dropped task goes, for every list in which tasks are dragged. A drop that changes nothing
// sends nothing, and neither does one whose task or category somebody has taken away during the drag:
// a change would bring the task back on this device, and hide it in a category that nobody sees.

type Id = string | null | undefined

/** The tasks right above and below the drop; none at the ends of a list. */
export type TaskPlace = { previousTaskId?: Id; nextTaskId?: Id }

/** Without a category, it is the one of the tasks that have none. */
type Column = { projectId: string; groupId: string | null }

type Board = { projectId: string | null; groupId: string | null }

const isThere = (
  { id }: TaskModel,
  { previousTaskId, nextTaskId }: TaskPlace,
  order: { models: readonly TaskModel[] },
) => isInPlace(order.models, { id, previousItemId: previousTaskId, nextItemId: nextTaskId })

/** Among all tasks of a board: a column shows only some of them. */
function findPlace(
  task: TaskModel,
  place: TaskPlace,
  options: BoardOptions & { taskAttribute: BoardAttribute },
) {
  const items = listPositions.getProjectOrderedTasks(options).map((each) => ({
    id: each.id,
    listPosition: each.getProjectListPosition(options.taskAttribute),
  }))
  return { ...options, ...findNeighbours(task, place, items), ignoreTaskId: task.id }
}

/** Others that aren't shown in the list of the drop may lie between them. */
function findNeighbours(
  { id }: TaskModel,
  { previousTaskId, nextTaskId }: TaskPlace,
  items: readonly ListItem[],
): TaskPlace {
  const seen = { previousItemId: previousTaskId, nextItemId: nextTaskId, ignoreItemId: id }
  const { previousItemId, nextItemId } = passEqual(items, passHidden(items, seen))
  return { previousTaskId: previousItemId, nextTaskId: nextItemId }
}

const isHeld = (task: TaskModel, entityManager: EntityManager): boolean =>
  entityManager.getCollection('TASK').get(task.id) === task

const save = (
  task: TaskModel,
  patches: PatchBuilder<TaskAttributes>,
  entityManager: EntityManager,
) => entityManager.updateEntity({ entity: task, patches: patches.getPatches() })

/** Plans the task for the signed-in user, who takes it on where it wasn't theirs. */
export function moveInZone(
  task: TaskModel,
  { zone, ...place }: TaskPlace & { zone: TaskZone },
  entityManager: EntityManager,
): void {
  const userId = entityManager.user?.id
  if (!userId || !isHeld(task, entityManager)) return
  const options = { zone, userId, entityManager }
  const tasks = listPositions.getZoneOrderedTasks(options)
  const isPlanned = task.isUserAssigned(userId) && task.getZones(userId)?.zone === zone
  if (isPlanned && isThere(task, place, tasks)) return
  task.addAssignee(entityManager, userId)
  task.updateZone(entityManager, zone)
  const items = tasks.map((each) => ({
    id: each.id,
    listPosition: each.getZoneListPosition(zone, userId),
  }))
  const target = { ...options, ...findNeighbours(task, place, items), ignoreTaskId: task.id }
  const position = listPositions.calculateTaskZoneListPosition(target)
  if (position === task.getZoneListPosition(zone, userId)) return
  const patches = new PatchBuilder<TaskAttributes>()
  save(task, patches.updateByKey('zones', userId, 'listPosition', position), entityManager)
}

/** Gives the task another urgency, or another place among those of its board. */
export function moveToUrgency(
  task: TaskModel,
  { urgency, ...place }: TaskPlace & { urgency: TaskUrgency },
  entityManager: EntityManager,
): void {
  if (!isHeld(task, entityManager)) return
  const projectId = task.get('projectId')
  const options = { projectId, taskAttribute: 'urgency', entityManager } as const
  const isUrgent = task.get('urgency') === urgency
  if (isUrgent && isThere(task, place, listPositions.getProjectOrderedTasks(options))) return
  task.updateUrgency(entityManager, urgency)
  const position = listPositions.calculateTaskUrgencyListPosition(findPlace(task, place, options))
  if (position === task.get('urgencyListPosition')) return
  const patches = new PatchBuilder<TaskAttributes>()
  save(task, patches.update('urgencyListPosition', position), entityManager)
}

/** Whether a column shows the task: those of sub-categories too, unless they have their own place. */
function isInColumn(
  task: TaskModel,
  { projectId, groupId }: Column,
  entityManager: EntityManager,
): boolean {
  if (task.get('projectId') !== projectId) return false
  if (task.get('groupId') === groupId) return true
  const groups = entityManager.getCollection('GROUP')
  const group = groups.get(task.get('groupId'))
  const hasOwnPlace = getBoard(task, entityManager)?.get('allowWorkflowSubCategories')
  return group !== undefined && !hasOwnPlace && groups.getFirstParent(group).id === groupId
}

function isShown(groupId: string, entityManager: EntityManager): boolean {
  const group = entityManager.getCollection('GROUP').get(groupId)
  return group !== undefined && !group.isArchived(entityManager)
}

/** To a place in a column of a board. Within its column the task keeps its sub-category. */
export function moveOnBoard(
  task: TaskModel,
  { projectId, groupId, ...place }: TaskPlace & Column,
  entityManager: EntityManager,
): void {
  if (!isHeld(task, entityManager)) return
  if (groupId && !isShown(groupId, entityManager)) return
  const options = { projectId, taskAttribute: 'groupId', entityManager } as const
  const isSameColumn = isInColumn(task, { projectId, groupId }, entityManager)
  if (isSameColumn && isThere(task, place, listPositions.getProjectOrderedTasks(options))) return
  const position = listPositions.calculateTaskGroupListPosition(findPlace(task, place, options))
  if (isSameColumn && position === task.get('projectListPosition')) return
  const patches = new PatchBuilder<TaskAttributes>()
  if (!isSameColumn) patches.update('groupId', groupId)
  patches.update('position', null).update('projectListPosition', position)
  addBoard(patches, task, projectId, entityManager)
  changeTask(task, patches, entityManager)
}

/** To another board or category, as chosen from a list: at its end. */
export function moveToCategory(
  task: TaskModel,
  { projectId, groupId }: Board,
  entityManager: EntityManager,
): void {
  if (!isHeld(task, entityManager)) return
  if (task.get('projectId') === projectId && task.get('groupId') === groupId) return
  const move = { projectId, groupId, ignoreTaskId: task.id, entityManager }
  const position = task.maybeCalculateNextTaskGroupListPosition(move)
  const patches = new PatchBuilder<TaskAttributes>()
    .update('groupId', groupId)
    .update('position', null)
  if (position !== undefined) patches.update('projectListPosition', position)
  addBoard(patches, task, projectId, entityManager)
  changeTask(task, patches, entityManager)
}

/** On another board the task stands last among those of its urgency. */
function addBoard(
  patches: PatchBuilder<TaskAttributes>,
  task: TaskModel,
  projectId: string | null,
  entityManager: EntityManager,
): void {
  if (task.get('projectId') === projectId) return
  const options = { projectId, ignoreTaskId: task.id, entityManager }
  patches
    .update('projectId', projectId)
    .update('urgencyListPosition', listPositions.calculateNextTaskUrgencyListPosition(options))
}

/** To a day of the user's calendar of start or due dates. A timed task keeps its time of day. */
export function moveToDay(
  task: TaskModel,
  { name, day, ...place }: TaskPlace & { name: DateName; day: Instant },
  entityManager: EntityManager,
): void {
  const current = task.get(name)
  const userId = entityManager.user?.id
  if (!current || !userId || !isHeld(task, entityManager)) return
  const [shown, target] = [DateUtils.getDateFromUserDate(current), dayjs(day.valueOf())]
  const options = { userId, taskAttribute: name, entityManager }
  const isSameDay = calendarDay(shown) === calendarDay(target)
  if (isSameDay && isThere(task, place, listPositions.getScheduleOrderedTasks(options))) return
  // All three at once: the 31st may not exist in the month on the way.
  const date = new Date(shown.valueOf())
  date.setFullYear(target.year(), target.month(), target.date())
  const picked = { date, hasTime: current.hasTime }
  const neighbours = findNeighbours(task, place, getScheduledItems(name, options))
  updateDate(task, { name, date: picked, ...neighbours, entityManager })
}

type SubtaskPlace = { subtaskId: string; previousSubtaskId?: Id; nextSubtaskId?: Id }

/** Moves an item of the task's checklist. */
export function moveSubtask(
  task: TaskModel,
  { subtaskId, previousSubtaskId, nextSubtaskId }: SubtaskPlace,
  entityManager: EntityManager,
): void {
  if (!isHeld(task, entityManager)) return
  const items = task
    .getOrderedSubtasks()
    .map(({ _id, listPosition }) => ({ id: _id, listPosition }))
  const moved = items.find(({ id }) => id === subtaskId)
  const neighbours = { previousItemId: previousSubtaskId, nextItemId: nextSubtaskId }
  if (!moved || isInPlace(items, { id: subtaskId, ...neighbours })) return
  const place = passEqual(items, { ...neighbours, ignoreItemId: subtaskId })
  const position = listPositions.calculateSubtaskListPosition({
    taskId: task.id,
    ignoreSubtaskId: subtaskId,
    previousSubtaskId: place.previousItemId,
    nextSubtaskId: place.nextItemId,
    entityManager,
  })
  if (position === moved.listPosition) return
  const match = { _id: subtaskId }
  const patches = new PatchBuilder<TaskAttributes>()
  patches.updateByObject('subtasks', match, 'listPosition', position)
  changeTask(task, patches, entityManager)
}
