import { memo } from 'react'
import type { TaskFeedItemModel } from '../../models/tasks/history/TaskFeedItemModel'
import { useEntityManager } from '../base/useEntityManager'
import { useEntityValue } from '../base/useEntityValue'
import { FeedItem } from './FeedItem'
import { mayReactOnBoard } from './feedRights'
import type { FeedRowProps } from './feedRow'
import { TaskCongratsButton } from './TaskCongratsButton'
import { useMayReact } from './useMayReact'

/** A new status. Below the change that completed the task, the user can congratulate. */
export const TaskFeedItemUpdateStatus = memo(function TaskFeedItemUpdateStatus(
  props: FeedRowProps,
) {
  const { taskFeedItem, task, project, themeStyle } = props
  const isCompleted = useEntityValue(task, 'change:status', () => task?.isCompleted() === true)
  const isCompletion = useIsCompletion(taskFeedItem)
  return (
    <FeedItem
      {...props}
      lite={false}
      hasUpdateReactionsPermission={useMayReact(props, mayReactOnBoard)}
      foot={
        task &&
        isCompleted &&
        isCompletion && (
          <TaskCongratsButton
            task={task}
            project={project}
            themeStyle={themeStyle}
            showCongratulators
          />
        )
      }
    />
  )
})

/** Whether this is the task's latest completion by somebody else: only one entry offers the button. */
function useIsCompletion(taskFeedItem: TaskFeedItemModel): boolean {
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('TASK_FEED_ITEM')
  const taskId = taskFeedItem.get('taskId')
  const isByOther = (item: TaskFeedItemModel) => item.get('user')?._id !== entityManager.user?.id
  const isCandidate = (item: TaskFeedItemModel) =>
    item.get('taskId') === taskId && item.isTaskCompleted() && isByOther(item)
  return useEntityValue(
    items,
    // Pages of a history come without an event for each entry.
    'add remove page',
    () => isCandidate(taskFeedItem) && items.find(isCandidate) === taskFeedItem,
  )
}
