import { useCallback, useLayoutEffect, useState } from 'react'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityListener } from '../base/useEntityListener'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { TaskFeed, type TaskFeedFilter } from './TaskFeed'

/** The history of a task, always up to date. A view keeps the task and the filter it began with. */
export function useTaskFeed(task: TaskModel, taskFeedFilter: TaskFeedFilter): TaskFeed {
  const entityManager = useEntityManager()
  const [feed, setFeed] = useState(() => new TaskFeed(entityManager, task, taskFeedFilter))
  // A load of all data tells no listeners, and may bring another store.
  const renew = useCallback(() => {
    const store = appInstance.controller?.entityManager
    const held = store?.getCollection('TASK').get(task.id)
    if (store && held) setFeed(feed.renew(store, held))
  }, [feed, task])
  useEntityListener(EventBus, 'em:user:set', renew)
  useLayoutEffect(() => feed.listen(), [feed])
  useForceRender(feed)
  return feed
}
