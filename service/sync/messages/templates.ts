import { getReaders } from '../../access/readers'
import { mayCreate } from '../../access/rights'
import type { Context } from '../../context'
import { copyBranch, copyGroup, copyTask, mapIds } from '../../entities/copies'
import type { TaskRecord, UserRecord } from '../../entities/records'
import { denied } from '../../http/answers'
import { indexes } from '../../store/indexes'
import { updateEntity } from '../changes'
import { type Author, publish, service } from '../publish'
import { findReadable, readText } from '../read'

type Fields = Record<string, unknown>

const isHeld = ({ deleted }: { deleted: boolean }) => !deleted

/** Fills a board with a template's categories and tasks; its members then fetch them in one piece. */
export function importIntoProject(context: Context, data: Fields, { userId }: Author): void {
  const { store } = context
  const template = findReadable(context, 'PROJECT', readText(data, 'templateProjectId'), userId)
  const board = findReadable(context, 'PROJECT', readText(data, 'destinationProjectId'), userId)
  const projectId = board._id

  const groups = store.find(indexes.groupsOfProject, template._id).filter(isHeld)
  const groupCopies = groups.map((group) => ({ ...copyGroup(context, group, userId), projectId }))
  const toCopy = mapIds(groups, groupCopies)
  const tasks = store
    .find(indexes.tasksOfProject, template._id)
    .filter((task) => isHeld(task) && isWanted(task, data.includeCompletedTasks === true))
  const people = getPeople(store.get('USER', userId) as UserRecord, context.clock.timestamp())

  for (const group of groupCopies) {
    if (!mayCreate(store, 'GROUP', group, userId)) throw denied()
    store.put('GROUP', { ...group, parentId: toCopy(group.parentId) })
  }
  for (const task of tasks) {
    const { projectListPosition, urgencyListPosition } = task
    const copy = { ...copyTask(context, task, userId), projectListPosition, urgencyListPosition }
    const placed = { ...copy, ...people, projectId, groupId: toCopy(task.groupId) }
    if (!mayCreate(store, 'TASK', placed, userId)) throw denied()
    store.put('TASK', placed)
  }
  const patch = { op: 'UPDATE' as const, path: '/templateProjectId', value: template._id }
  updateEntity(context, 'PROJECT', projectId, [patch], service(userId))
  reload(context, 'PROJECT', projectId)
}

const isWanted = ({ status }: TaskRecord, includeCompleted: boolean) =>
  status !== 'ARCHIVED' && (includeCompleted || status !== 'COMPLETED')

function getPeople({ _id: userId, settings }: UserRecord, addedAt: string) {
  const isAssigned = (settings as Fields).importTemplateIntoProjectAssignUserToTasks === true
  return {
    assigned: isAssigned ? [{ userId, byUserId: userId, addedAt }] : [],
    followers: [{ userId }],
  }
}

export function importIntoPaper(context: Context, data: Fields, { userId }: Author): void {
  const { store } = context
  const template = findReadable(context, 'PAPER', readText(data, 'templatePaperId'), userId)
  const paper = findReadable(context, 'PAPER', readText(data, 'destinationPaperId'), userId)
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
    if (!mayCreate(store, 'PAPER_ITEM', branch, userId)) throw denied()
    store.put('PAPER_ITEM', branch)
  }
  reload(context, 'PAPER', paper._id)
}

function reload(context: Context, type: 'PROJECT' | 'PAPER', id: string): void {
  const document = context.store.get(type, id)
  if (!document) return
  const readers = getReaders(context.store, type, document)
  publish(context, readers, service(), 'RELOAD_ENTITY', { type, id })
}
