import type { ApiResponse, RequestHandle } from '../../api/types'
import { EventBus } from '../../app/eventBus'
import { Events } from '../../app/events'
import type { EntityAttributes } from '../../entities/BaseModel'
import { buildModels } from '../../entities/buildModels'
import type { EntityManager } from '../../entities/EntityManager'
import { withPendingChanges } from '../../entities/pendingChanges'
import type { CommentRecord } from '../../models/attributeTypes'
import { TaskFeedItemCollection } from '../../models/tasks/TaskFeedItemCollection'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { createOptimisticFeedItem, findUnsentComments, isOptimistic } from './optimisticFeedItems'

export const taskFeedFilterTypes = { ALL: 'all', COMMENTS: 'comments' } as const

export type TaskFeedFilter = (typeof taskFeedFilterTypes)[keyof typeof taskFeedFilterTypes]

type Page = { records: EntityAttributes[]; more: boolean }

/** Nothing for an answer that holds no page. */
function readPage({ status, body }: ApiResponse): Page | null {
  const { taskFeedItems, more } = (body ?? {}) as Record<string, unknown>
  if (status !== 200 || !Array.isArray(taskFeedItems)) return null
  const records = (taskFeedItems as EntityAttributes[]).filter((each) => each?._id)
  return { records, more: more === true && records.length > 0 }
}

/**
 * The history of one task, newest first, or its comments alone: what the device holds, older entries
 * page by page as they are asked for, and comments that the service has no entry for yet. Raises
 * "change" when there is something new to draw.
 */
export class TaskFeed extends Events {
  /** The rows. */
  taskFeedItems: readonly TaskFeedItemModel[]
  loading = true

  /** Stays until a page comes: a message that goes at each new attempt would only flicker. */
  loadingError = false

  private readonly collection: TaskFeedItemCollection

  /** Stand-ins for the user's new comments, by comment id. */
  private readonly pendingTaskFeedItems = new Map<string, TaskFeedItemModel>()

  /** The ids under which entries were first shown, for those that took the place of a stand-in. */
  private readonly firstIds = new Map<string, string>()

  private isOpen = false
  private request: RequestHandle | null = null
  private isRequestRunning = false
  private isMoreWanted = false
  private more = false

  /** The oldest entry of the latest page. */
  private cursor: string | undefined

  constructor(
    private readonly entityManager: EntityManager,
    private readonly task: TaskModel,
    private readonly taskFeedFilter: TaskFeedFilter,
    shown: readonly TaskFeedItemModel[] = [],
  ) {
    super()
    this.taskFeedItems = shown
    this.collection = entityManager.getCollection('TASK_FEED_ITEM')
    for (const comment of findUnsentComments(task, entityManager)) this.addPending(comment)
    for (const item of shown.filter(isOptimistic)) {
      this.pendingTaskFeedItems.set(String(item.get('data')?.value), item)
    }
    this.taskFeedItems = this.getFilteredTaskFeedItems()
  }

  /** Asks for the first page. Returns what ends it. */
  listen(): () => void {
    this.isOpen = true
    this.listenTo(this.collection, 'add', this.onAddTaskFeedItem)
    this.listenTo(EventBus, 'app:online', this.retry)
    this.fetchTaskFeedItems()
    return () => {
      this.isOpen = false
      this.stopListening()
    }
  }

  /** Goes on after a load of all data, which may have brought another store. */
  renew(entityManager: EntityManager, task: TaskModel): TaskFeed {
    const renewed = new TaskFeed(entityManager, task, this.taskFeedFilter, this.taskFeedItems)
    // The answer would be older than the load.
    this.request?.abort()
    return renewed
  }

  /** An entry keeps its row when it takes the place of a stand-in. */
  getKey = ({ id }: TaskFeedItemModel): string => this.firstIds.get(id) ?? id

  /** The user has come near the end. */
  maybeFetchMoreTaskFeedItems(): void {
    if (this.isRequestRunning) this.isMoreWanted = true
    else if (this.more && !this.loadingError) this.fetchTaskFeedItems()
  }

  /** Asks once more for the page that didn't come. */
  retry(): void {
    if (this.loadingError && !this.isRequestRunning) this.fetchTaskFeedItems()
  }

  onAddComment = (comment: CommentRecord): void => {
    this.addPending(comment)
    this.refresh()
  }

  private addPending(comment: CommentRecord): void {
    const item = createOptimisticFeedItem(this.task, comment, this.entityManager)
    this.pendingTaskFeedItems.set(comment._id, item)
  }

  private fetchTaskFeedItems(): void {
    this.isRequestRunning = true
    this.loading = true
    if (this.isOpen) this.trigger('change')
    const onlyComments = this.taskFeedFilter === taskFeedFilterTypes.COMMENTS
    const { cursor } = this
    this.request = this.entityManager.getAPI().getTaskFeedItems(
      {
        taskId: this.task.id,
        ...(cursor && { lt: cursor }),
        ...(onlyComments && { filter: taskFeedFilterTypes.COMMENTS }),
      },
      (response) => this.onAnswer(response, !cursor),
    )
  }

  private onAnswer(response: ApiResponse, isFirst: boolean): void {
    this.isRequestRunning = false
    const page = readPage(response)
    if (page) this.takePage(page)
    if (!this.isOpen) return
    this.loading = false
    this.loadingError = !page
    this.refresh()
    const isMoreWanted = this.isMoreWanted || (!isFirst && this.isPassedOver())
    if (!page || !this.more || !isMoreWanted) return
    this.isMoreWanted = false
    this.fetchTaskFeedItems()
  }

  /** Held entries stay as they are. The new ones are for this run of the app, not for its databases. */
  private takePage({ records, more }: Page): void {
    const missing = records
      .filter(({ _id }) => !this.collection.get(_id))
      .map((record) => withPendingChanges(this.entityManager, record))
      .filter(({ deleted }) => !deleted)
    const items = buildModels('TASK_FEED_ITEM', this.collection, missing) as TaskFeedItemModel[]
    this.collection.add(items, { silent: true })
    this.collection.trigger('page')
    this.more = more
    const cursor = records.at(-1)?._id
    this.cursor = cursor
    // What the pages have passed over is gone.
    this.taskFeedItems = more && cursor ? this.taskFeedItems.filter(({ id }) => id < cursor) : []
  }

  /**
   * Whether entries that were held before reach further back than the pages so far. The user then
   * stays at the same end, and still waits for more.
   */
  private isPassedOver(): boolean {
    const last = this.taskFeedItems.findLast((item) => !isOptimistic(item))
    return last !== undefined && this.cursor !== undefined && last.id < this.cursor
  }

  private onAddTaskFeedItem(item: TaskFeedItemModel): void {
    if (this.isIncluded(item)) this.refresh()
  }

  private isIncluded(item: TaskFeedItemModel): boolean {
    // A move is told twice, once for the board that the task has left.
    if (item.get('taskId') !== this.task.id || item.get('type') === 'UPDATE_PROJECT_ID_SOURCE') {
      return false
    }
    return this.taskFeedFilter === taskFeedFilterTypes.ALL || item.isComment()
  }

  private refresh(): void {
    this.taskFeedItems = this.getFilteredTaskFeedItems()
    this.trigger('change')
  }

  private getFilteredTaskFeedItems(): TaskFeedItemModel[] {
    const items = this.collection.filter((item) => this.isIncluded(item))
    // A load of all data leaves most of a history out. What was shown stays until its page comes.
    const left = this.taskFeedItems.filter(
      (item) => !isOptimistic(item) && !item.isDeleted() && !this.collection.get(item.id),
    )
    if (left.length > 0) items.push(...left)
    items.sort(TaskFeedItemCollection.comparator)
    this.addPendingTo(items)
    return items
  }

  private addPendingTo(items: TaskFeedItemModel[]): void {
    if (this.pendingTaskFeedItems.size === 0) return
    const stored = new Map(items.map((item) => [item.get('data')?.value, item.id]))
    for (const [commentId, pending] of this.pendingTaskFeedItems) {
      const storedId = stored.get(commentId)
      if (storedId) {
        this.pendingTaskFeedItems.delete(commentId)
        this.firstIds.set(storedId, pending.id)
        continue
      }
      const place = items.findIndex((item) => item.get('createdAt') < pending.get('createdAt'))
      items.splice(place < 0 ? items.length : place, 0, pending)
    }
  }
}
