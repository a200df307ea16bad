import type { EntityManager } from '../../entities/EntityManager'
import type { Patch } from '../../entities/patchEngine'
import type { CommentRecord, CreatorRecord } from '../../models/attributeTypes'
import { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { newId } from '../../platform/random'

const describeUser = ({ user }: EntityManager): CreatorRecord | undefined =>
  user
    ? {
        _id: user.id,
        fullname: user.getDisplayName(),
        avatarUrl: user.get('avatarUrl'),
        avatarPalette: user.get('avatarPalette'),
      }
    : undefined

/**
 * Stands in a task's history for a comment of the user until the service has written its own entry.
 * It is never stored or sent.
 */
export function createOptimisticFeedItem(
  task: TaskModel,
  { _id: value, addedAt: createdAt }: CommentRecord,
  entityManager: EntityManager,
): TaskFeedItemModel {
  const item = new TaskFeedItemModel({
    _id: newId(),
    type: 'UPDATE_COMMENTS_ADD',
    createdAt,
    data: { value },
    taskId: task.id,
    projectId: task.get('projectId') ?? undefined,
    text: '',
    user: describeUser(entityManager),
  })
  item.setPersisted(false)
  return item
}

/** Nobody can react to it yet: the service doesn't know it. */
export const isOptimistic = (item: TaskFeedItemModel): boolean => item.isPersisted() === false

const isComment = (value: unknown): value is CommentRecord =>
  typeof (value as CommentRecord | null)?._id === 'string'

/** Comments of the user that are still on their way: the service has no entry for them yet. */
export function findUnsentComments(task: TaskModel, entityManager: EntityManager): CommentRecord[] {
  const held = new Set(task.get('comments').map(({ _id }) => _id))
  return entityManager.outboundMessageManager
    .getPendingUpdates(task.id)
    .flatMap(({ data }) => data.patches as Patch[])
    .filter(({ op, path }) => op === 'ADD' && path.startsWith('/comments/'))
    .flatMap(({ value }) => (isComment(value) && held.has(value._id) ? value : []))
}
