import { newId } from '../../../src/platform/random'
import { mayCreate, mayPatch } from '../../access/rights'
import type { Context } from '../../context'
import { copyTask } from '../../entities/copies'
import type { GroupRecord, TaskRecord } from '../../entities/records'
import { fillBlanks } from '../../entities/shapes'
import { denied, notFound } from '../../http/answers'
import { createEntity, updateEntity } from '../changes'
import { copyRepeatZone } from '../effects/repeatZones'
import { type Author, service } from '../publish'
import { findReadable, isGone, readText } from '../read'
import { isKnown } from './people'

type Fields = Record<string, unknown>

export function duplicateTask(context: Context, data: Fields, { userId }: Author): void {
  const { store } = context
  const task = findReadable(context, 'TASK', readText(data, 'taskId'), userId)
  const copy = copyTask(context, task, userId)
  // Nobody else has given this one, and strangers don't get it.
  copy.assigned = task.assigned
    .filter((each) => isKnown(store, each.userId, userId))
    .map((each) => ({ ...each, byUserId: userId }))
  if (data.projectId) moveCopy(context, copy, data)
  if (!mayCreate(store, 'TASK', copy, userId)) throw denied()
  copyRepeatZone(store, task, copy._id, userId)
  createEntity(context, 'TASK', copy, service(userId))
}

function moveCopy({ store }: Context, copy: TaskRecord, data: Fields): void {
  const board = store.get('PROJECT', readText(data, 'projectId'))
  const group = data.groupId ? store.get('GROUP', readText(data, 'groupId')) : undefined
  const isThere = board && !board.deleted
  if (!isThere || (data.groupId && group?.projectId !== board._id)) throw notFound()
  copy.projectId = board._id
  copy.groupId = group?._id ?? null
}

/** The task's name lives on as a category; the rest of it goes. */
export function convertTaskToGroup(context: Context, data: Fields, { userId }: Author): void {
  const { store, clock } = context
  const task = findReadable(context, 'TASK', readText(data, 'taskId'), userId)
  // Somebody has been faster, or has asked twice before the first answer came.
  if (isGone(store, 'TASK', task)) return
  const deletion = { op: 'UPDATE' as const, path: '/deleted', value: true }
  const group = fillBlanks<GroupRecord>('GROUP', {
    _id: newId(),
    version: 1,
    createdAt: clock.timestamp(),
    createdBy: userId,
    name: task.name,
    projectId: task.projectId,
    style: store.get('GROUP', task.groupId)?.style ?? 'STYLE_1',
  })
  const isAllowed =
    task.projectId !== null &&
    mayCreate(store, 'GROUP', group, userId) &&
    mayPatch(store, 'TASK', task, deletion, userId)
  if (!isAllowed) throw denied()
  createEntity(context, 'GROUP', group, service(userId))
  updateEntity(context, 'TASK', task._id, [deletion], service(userId))
}
