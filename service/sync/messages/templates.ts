import { canRead } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import { getRole } from '../../access/roles'
import type { Context } from '../../context'
import { copyBranch, copyDependency, copyGroup, copyTask, mapIds } from '../../entities/copies'
import type { TaskRecord, UserRecord } from '../../entities/records'
import { createFeedItem, getFeedPlace } from '../../feed/addFeedItem'
import { denied, notFound } from '../../http/answers'
import { indexes } from '../../store/indexes'
import { updateEntity } from '../changes'
import { copyRepeatZone } from '../effects/repeatZones'
import { getCalendarPlaces } from '../effects/taskPlaces'
import { type Author, service } from '../publish'
import { publishContent } from '../publishEntity'
import { findReadable, readText } from '../read'

type Fields = Record<string, unknown>

const isHeld = ({ deleted }: { deleted: boolean }) => !deleted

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
  // What has been deleted meanwhile gives nothing away, and its user is told.
  if (template.deleted) throw notFound()

  // Who sees only assigned tasks takes only those along.
  const seesAll = getRole(store, template, userId) !== 'ASSIGNED_TASKS'
  const groups = store
    .find(indexes.groupsOfProject, template._id)
    // Whoever deletes a category archives it.
    .filter((group) => isHeld(group) && !group.archived)
    .filter((group) => seesAll || canRead(store, 'GROUP', group, userId))
  const groupCopies = groups.map((group) => ({ ...copyGroup(context, group, userId), projectId }))
  const toCopy = mapIds(groups, groupCopies)
  const tasks = store
    .find(indexes.tasksOfProject, template._id)
    .filter((task) => isHeld(task) && isWanted(task, data.includeCompletedTasks === true))
    // Those of a deleted category went with it.
    .filter(({ groupId }) => !groupId || toCopy(groupId))
    .filter((task) => seesAll || canRead(store, 'TASK', task, userId))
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
  for (const task of taskCopies) {
    store.put('TASK', { ...task, ...getCalendarPlaces(context, task, null) })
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

const isWanted = ({ status }: TaskRecord, includeCompleted: boolean) =>
  status !== 'ARCHIVED' && (includeCompleted || status !== 'COMPLETED')

/** Nobody works on the tasks of a template. */
function getPeople({ _id: userId, settings }: UserRecord, hasWork: boolean, addedAt: string) {
  const isAssigned =
    hasWork && (settings as Fields).importTemplateIntoProjectAssignUserToTasks === true
  return {
    assigned: isAssigned ? [{ userId, byUserId: userId, addedAt }] : [],
    followers: [{ userId }],
  }
}

export function importIntoPaper(context: Context, data: Fields, { userId }: Author): void {
  const { store } = context
  const template = findReadable(context, 'PAPER', readText(data, 'templatePaperId'), userId)
  const paper = findReadable(context, 'PAPER', readText(data, 'destinationPaperId'), userId)
  if (!mayCreate(store, 'PAPER_ITEM', { ...paper, paperId: paper._id }, userId)) throw denied()
  if (template.deleted) throw notFound()
  const branches = store.find(indexes.branchesOfPaper, template._id).filter(isHeld)
  const copies = branches.map((branch) => copyBranch(context, branch, userId))
  const toCopy = mapIds(branches, copies)
  for (const copy of copies) {
    const branch = {
      ...copy,
      paperId: paper._id,
      parentId: toCopy(copy.parentId),
      ...(copy.sourceId && { sourceId: toCopy(copy.sourceId) }),
      ...(copy.targetId && { targetId: toCopy(copy.targetId) }),
      categoryMembers: copy.categoryMembers.flatMap((id) => toCopy(id) ?? []),
    }
    store.put('PAPER_ITEM', branch)
  }
  publishContent(context, 'PAPER', paper._id)
}
