import { isOfKinds } from '../../src/models/tasks/history/feedItemKinds'
import { canRead } from '../access/readers'
import type { Context } from '../context'
import type { FeedItemRecord } from '../entities/records'
import { ok } from '../http/answers'
import type { Call } from '../http/Call'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { indexes } from '../store/indexes'
import { findReadable } from '../sync/read'

const ITEMS_PER_PAGE = 30

/** The history that is asked for, as far as the call wants it; `lt` is the last id held. */
function findItems(call: Call, context: Context, userId: string): FeedItemRecord[] {
  const { store } = context
  const [taskId, before, author] = [call.query('taskId'), call.query('lt'), call.query('userId')]
  const kinds = [call.query('filter') ?? [], ...call.queryList('filter')].flat()
  const place = taskId
    ? findReadable(context, 'TASK', taskId, userId)
    : findReadable(context, 'PROJECT', call.query('projectId') ?? '', userId)
  const index = taskId ? indexes.feedItemsOfTask : indexes.feedItemsOfProject
  return store.find(index, place._id).filter(
    (item) =>
      !item.deleted &&
      (!before || item._id < before) &&
      (!author || item.createdBy === author) &&
      (kinds.length === 0 || isOfKinds(kinds, item)) &&
      // A move is told twice, once for the board that the task has left.
      !(taskId && item.type === 'UPDATE_PROJECT_ID_SOURCE'),
  )
}

/** One page of a history, newest first. */
const history = route(
  'GET',
  '/api/v2/task-feed-items',
  signedIn((call, context, { _id: userId }) => {
    const items = findItems(call, context, userId).sort((a, b) => (a._id < b._id ? 1 : -1))
    const page: FeedItemRecord[] = []
    for (const item of items) {
      if (page.length > ITEMS_PER_PAGE) break
      if (canRead(context.store, 'TASK_FEED_ITEM', item, userId)) page.push(item)
    }
    const more = page.length > ITEMS_PER_PAGE
    return ok({ taskFeedItems: page.slice(0, ITEMS_PER_PAGE), more })
  }),
)

/** The entries that notifications name. Those that are gone or not for the asker are left out. */
const byIds = route(
  'GET',
  '/api/v2/task-feed-items-by-ids',
  signedIn((call, { store }, { _id: userId }) => {
    const items = call.queryList('taskFeedItemIds').map((id) => store.get('TASK_FEED_ITEM', id))
    const taskFeedItems = items.filter(
      (item) => item && !item.deleted && canRead(store, 'TASK_FEED_ITEM', item, userId),
    )
    return ok({ taskFeedItems })
  }),
)

export const feedItemRoutes = [history, byIds]
