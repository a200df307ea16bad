import { useMemo } from 'react'
import { UserModel } from '../../models/people/UserModel'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'

/** Who wrote the entry: as the device knows them, else as the entry remembers them. */
export function useFeedAuthor(taskFeedItem: TaskFeedItemModel): UserModel {
  const entityManager = useEntityManager()
  return useMemo(() => {
    const { _id, ...details } = taskFeedItem.get('user') ?? { _id: null }
    return entityManager.getCollection('USER').get(_id) ?? new UserModel(details)
  }, [taskFeedItem, entityManager])
}
