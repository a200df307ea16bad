import type { EntityManager } from '../../entities/EntityManager'
import { UserModel } from '../../models/people/UserModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'

/** Who wrote the entry: as the device knows them, else as the entry remembers them. */
export function getUserDetails(
  taskFeedItem: TaskFeedItemModel,
  entityManager: EntityManager,
): UserModel {
  const { _id, ...details } = taskFeedItem.get('user') ?? { _id: null }
  return entityManager.getCollection('USER').get(_id) ?? new UserModel(details)
}
