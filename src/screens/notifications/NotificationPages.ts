import type { ApiResponse, Done, RequestHandle } from '../../api/types'
import { EventBus } from '../../app/eventBus'
import { Events } from '../../app/events'
import { askForEntities } from '../../entities/askForEntities'
import type { EntityManager } from '../../entities/EntityManager'
import { loadAnswer } from '../../entities/loadAnswer'
import { dismissAll } from '../../models/notifications/dismissAll'
import { NotificationList, type NotificationsView } from './NotificationList'

/** The time of the oldest notification in an answer. */
function findOldest(body: unknown): string | undefined {
  const { notifications } = (body ?? {}) as { notifications?: { timestamp: string }[] }
  return notifications?.map(({ timestamp }) => timestamp).sort()[0]
}

/**
 * Brings older notifications page by page into the list, one request at a time. Raises "change" when
 * there is something else to draw.
 */
export class NotificationPages extends Events {
  readonly list: NotificationList
  loading = false

  /** Whether the service may have older ones. */
  more = true

  /** Stays until a page comes. */
  hasFailed = false

  private notificationsRequest: RequestHandle | null = null

  /** Only the answer to this request counts: those that were given up are answered too. */
  private newest: object | null = null

  /** The service is asked for what is older than that. */
  private cursor: string | undefined
  private isMoreWanted = false

  constructor(
    private readonly entityManager: EntityManager,
    public view: NotificationsView,
  ) {
    super()
    this.list = new NotificationList(entityManager.getCollection('NOTIFICATION'), view)
  }

  /** Returns what ends it. */
  listen(): () => void {
    const stopList = this.list.listen()
    this.listenTo(EventBus, 'app:online', this.retry)
    // Without new ones on the device there are none.
    this.start(this.view === 'DISMISSED')
    return () => {
      stopList()
      this.stopListening()
      this.abort()
    }
  }

  show(view: NotificationsView): void {
    if (view === this.view) return
    this.view = view
    this.abort()
    this.list.show(view)
    this.start(view === 'DISMISSED' || this.list.notifications.length === 0)
  }

  /** The user comes near the end of the list. */
  maybeFetchMoreNotifications(): void {
    this.isMoreWanted = true
    if (!this.loading && this.more) this.fetchNotifications()
  }

  retry(): void {
    if (this.hasFailed && !this.loading) this.fetchNotifications()
  }

  dismissAll(): void {
    // What is on its way would come back undismissed.
    this.abort()
    this.hasFailed = false
    this.list.takeIn(() => dismissAll(this.entityManager))
    this.trigger('change')
  }

  /**
   * The device holds the newest of the new ones without a gap, but only some of the dismissed: those are
   * asked for from the first page on.
   */
  private start(isFirstPageDue: boolean): void {
    this.more = true
    this.hasFailed = false
    this.isMoreWanted = false
    this.cursor =
      this.view === 'UNREAD' ? (this.list.notifications.at(-1)?.timestamp ?? undefined) : undefined
    if (isFirstPageDue) this.fetchNotifications()
    else this.trigger('change')
  }

  private abort(): void {
    this.newest = null
    this.notificationsRequest?.abort()
    this.notificationsRequest = null
    this.loading = false
  }

  private fetchNotifications(): void {
    const request = {}
    this.newest = request
    this.loading = true
    this.trigger('change')
    const { entityManager, cursor: lt } = this
    const page = { dismissed: this.view === 'DISMISSED', lt }
    const ask = (done: Done) => entityManager.getAPI().getNotifications(page, done)
    this.notificationsRequest = askForEntities(entityManager, ask, (answer) => {
      if (request === this.newest) this.onAnswer(answer)
    })
  }

  private onAnswer({ status, body }: ApiResponse): void {
    this.loading = false
    this.hasFailed = status !== 200
    const { notifications } = this.list
    if (status === 200) this.takePage(body)
    // A list that has grown tells by itself when the user is near its end again.
    const isUnchanged = this.list.notifications === notifications
    const isMoreWanted = this.isMoreWanted || notifications.length === 0
    if (!this.hasFailed && isUnchanged && isMoreWanted && this.more) this.fetchNotifications()
    else this.trigger('change')
  }

  private takePage(body: unknown): void {
    this.list.takeIn(() => loadAnswer(this.entityManager, body))
    const oldest = findOldest(body) ?? this.cursor
    this.more = (body as { more?: unknown } | null)?.more !== false && oldest !== this.cursor
    this.cursor = oldest
  }
}
