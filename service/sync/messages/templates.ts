import { canRead } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import { getRole } from '../../access/roles'
import type { Context } from '../../context'
import { copyDependency, copyGroup, copyTask, mapIds } from '../../entities/copies'
import type { DocumentRecord, GroupRecord, TaskRecord, UserRecord } from '../../entities/records'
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

/** What goes from where to where, and by whom. */
interface Import {
  template: DocumentRecord
  board: DocumentRecord
  userId: string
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
  const work = { template, board, userId }
  const { groups, tasks } = choose(context, work, data.includeCompletedTasks === true)
  const held = findContent(context, board)
  const all = [
    ...store.find(indexes.groupsOfProject, projectId),
    ...store.find(indexes.tasksOfProject, projectId),
  ]
  checkLength(all, [...held.groups, ...held.tasks], [...groups, ...tasks])

  const toGroupCopy = storeGroups(context, work, groups)
  const toTaskCopy = storeTasks(context, work, tasks, toGroupCopy)
  storeDependencies(context, work, toTaskCopy)
  const patch = { op: 'UPDATE' as const, path: '/templateProjectId', value: template._id }
  updateEntity(context, 'PROJECT', projectId, [patch], service(userId))
  publishContent(context, 'PROJECT', projectId)
}

/** Who sees only assigned tasks takes only those along. */
function choose(context: Context, { template, userId }: Import, withCompleted: boolean) {
  const { store } = context
  const { groups, tasks } = findContent(context, template)
  const seesAll = getRole(store, template, userId) !== 'ASSIGNED_TASKS'
  return {
    groups: groups.filter((group) => seesAll || canRead(store, 'GROUP', group, userId)),
    tasks: tasks
      .filter(({ status }) => status !== 'COMPLETED' || withCompleted)
      .filter((task) => seesAll || canRead(store, 'TASK', task, userId)),
  }
}

/** Gives the id of the copy by that of the original. */
type ToCopy = ReturnType<typeof mapIds>

function storeGroups(context: Context, { board, userId }: Import, groups: GroupRecord[]): ToCopy {
  const copies = groups.map((group) => copyGroup(context, group, userId))
  const toCopy = mapIds(groups, copies)
  for (const copy of copies) {
    const parentId = toCopy(copy.parentId)
    context.store.put('GROUP', { ...copy, projectId: board._id, parentId })
  }
  return toCopy
}

function storeTasks(
  context: Context,
  { board, userId }: Import,
  tasks: TaskRecord[],
  toGroupCopy: ToCopy,
): ToCopy {
  const { store, clock } = context
  const author = store.get('USER', userId) as UserRecord
  const people = getPeople(author, board.type === 'NORMAL', clock.timestamp())
  const copies = tasks.map((task) => {
    const { projectListPosition, urgencyListPosition } = task
    const copy = { ...copyTask(context, task, userId), projectListPosition, urgencyListPosition }
    return { ...copy, ...people, projectId: board._id, groupId: toGroupCopy(task.groupId) }
  })
  const userIds = people.assigned.map((each) => each.userId)
  const scheduled = copies.map((task) => ({ task, before: null, userIds }))
  const schedules = placeInCalendars(store, scheduled)
  for (const copy of copies) {
    store.put('TASK', { ...copy, schedule: schedules.get(copy._id) ?? {} })
    const item = createFeedItem(context, author, getFeedPlace(copy), { type: 'CREATE' })
    store.put('TASK_FEED_ITEM', item)
  }
  const toCopy = mapIds(tasks, copies)
  for (const task of tasks) copyRepeatZone(store, task, toCopy(task._id) as string, userId)
  return toCopy
}

function storeDependencies(
  context: Context,
  { template, board, userId }: Import,
  toTaskCopy: ToCopy,
): void {
  const { store } = context
  for (const dependency of store.find(indexes.dependenciesOfProject, template._id).filter(isHeld)) {
    const predecessorTaskId = toTaskCopy(dependency.predecessorTaskId)
    const successorTaskId = toTaskCopy(dependency.successorTaskId)
    if (!predecessorTaskId || !successorTaskId) continue
    const copy = copyDependency(context, dependency, userId)
    const ends = { predecessorTaskId, successorTaskId }
    store.put('DEPENDENCY', { ...copy, projectId: board._id, ...ends })
  }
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
