import { canRead } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import { getRole } from '../../access/roles'
import type { Context } from '../../context'
import { copyDependency, copyGroup, copyTask, mapIds } from '../../entities/copies'
import type { DocumentRecord, UserRecord } from '../../entities/records'
import { createFeedItem, getFeedPlace } from '../../feed/addFeedItem'
import { denied } from '../../http/answers'
import { indexes } from '../../store/indexes'
import { updateEntity } from '../changes'
import { placeInCalendars } from '../effects/calendarPlaces'
import { copyRepeatZone } from '../effects/repeatZones'
import { type Author, service } from '../publish'
import { publishContent } from '../publishEntity'
import { findReadable, readText } from '../read'
import { checkImport, checkLength, isHeld } from './checkImport'

type Fields = Record<string, unknown>

/** Of a board, what isn't in its archive. */
function findContent({ store }: Context, { _id }: DocumentRecord) {
  const groups = store
    .find(indexes.groupsOfProject, _id)
    // Whoever deletes a category archives it.
    .filter((group) => isHeld(group) && !group.archived)
  const groupIds = new Set(groups.map((group) => group._id))
  const tasks = store
    .find(indexes.tasksOfProject, _id)
    .filter((task) => isHeld(task) && task.status !== 'ARCHIVED')
    // The tasks of a deleted category went with it.
    .filter(({ groupId }) => !groupId || groupIds.has(groupId))
  return { groups, tasks }
}

/** Fills a board with a template's categories and tasks; its members then fetch them in one piece. */
export function importIntoProject(context: Context, data: Fields, { userId }: Author): void {
  const { store } = context
  const template = findReadable(context, 'PROJECT', readText(data, 'templateProjectId'), userId)
  const board = findReadable(context, 'PROJECT', readText(data, 'destinationProjectId'), userId)
  const projectId = board._id
  const blank = { ...board, projectId }
  if (!mayCreate(store, 'GROUP', blank, userId) || !mayCreate(store, 'TASK', blank, userId)) {
    throw denied()
  }
  checkImport(store, 'PROJECT', template, board, userId)

  // Who sees only assigned tasks takes only those along.
  const seesAll = getRole(store, template, userId) !== 'ASSIGNED_TASKS'
  const content = findContent(context, template)
  const groups = content.groups.filter((group) => seesAll || canRead(store, 'GROUP', group, userId))
  const groupCopies = groups.map((group) => ({ ...copyGroup(context, group, userId), projectId }))
  const toCopy = mapIds(groups, groupCopies)
  const tasks = content.tasks
    .filter(({ status }) => status !== 'COMPLETED' || data.includeCompletedTasks === true)
    .filter((task) => seesAll || canRead(store, 'TASK', task, userId))
  const held = findContent(context, board)
  const all = [
    ...store.find(indexes.groupsOfProject, projectId),
    ...store.find(indexes.tasksOfProject, projectId),
  ]
  checkLength(all, [...held.groups, ...held.tasks], [...groups, ...tasks])
  const author = store.get('USER', userId) as UserRecord
  const people = getPeople(author, board.type === 'NORMAL', context.clock.timestamp())

  for (const group of groupCopies) {
    store.put('GROUP', { ...group, parentId: toCopy(group.parentId) })
  }
  const taskCopies = tasks.map((task) => {
    const { projectListPosition, urgencyListPosition } = task
    const copy = { ...copyTask(context, task, userId), projectListPosition, urgencyListPosition }
    return { ...copy, ...people, projectId, groupId: toCopy(task.groupId) }
  })
  const scheduled = taskCopies.map((task) => {
    return { task, before: null, userIds: task.assigned.map((each) => each.userId) }
  })
  const schedules = placeInCalendars(store, scheduled)
  for (const task of taskCopies) {
    store.put('TASK', { ...task, schedule: schedules.get(task._id) ?? {} })
    const item = createFeedItem(context, author, getFeedPlace(task), { type: 'CREATE' })
    store.put('TASK_FEED_ITEM', item)
  }
  const toTaskCopy = mapIds(tasks, taskCopies)
  for (const task of tasks) copyRepeatZone(store, task, toTaskCopy(task._id) as string, userId)
  for (const dependency of store.find(indexes.dependenciesOfProject, template._id).filter(isHeld)) {
    const predecessorTaskId = toTaskCopy(dependency.predecessorTaskId)
    const successorTaskId = toTaskCopy(dependency.successorTaskId)
    if (!predecessorTaskId || !successorTaskId) continue
    const copy = copyDependency(context, dependency, userId)
    store.put('DEPENDENCY', { ...copy, projectId, predecessorTaskId, successorTaskId })
  }
  const patch = { op: 'UPDATE' as const, path: '/templateProjectId', value: template._id }
  updateEntity(context, 'PROJECT', projectId, [patch], service(userId))
  publishContent(context, 'PROJECT', projectId)
}

/** Nobody works on the tasks of a template. */
function getPeople({ _id: userId, settings }: UserRecord, hasWork: boolean, addedAt: string) {
  const isAssigned =
    hasWork && (settings as Fields).importTemplateIntoProjectAssignUserToTasks === true
  return {
    assigned: isAssigned ? [{ userId, byUserId: userId, addedAt }] : [],
    followers: [{ userId }],
  }
}
