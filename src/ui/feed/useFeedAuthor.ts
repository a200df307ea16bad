import { useMemo } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { UserModel } from '../../models/people/UserModel'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'

/** Who wrote the entry: as the device knows them, else as the entry remembers them. */
export function getUserDetails(item: TaskFeedItemModel, entityManager: EntityManager): UserModel {
  const { _id, ...details } = item.get('user') ?? { _id: null }
  return entityManager.getCollection('USER').get(_id) ?? new UserModel(details)
}

export function useFeedAuthor(taskFeedItem: TaskFeedItemModel): UserModel {
  const entityManager = useEntityManager()
  return useMemo(() => getUserDetails(taskFeedItem, entityManager), [taskFeedItem, entityManager])
}
