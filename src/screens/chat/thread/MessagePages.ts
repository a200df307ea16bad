import type { ApiResponse, RequestHandle } from '../../../api/types'
import { Events } from '../../../app/events'
import type { EntityManager } from '../../../entities/EntityManager'
import { loadAnswer } from '../../../entities/loadAnswer'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { getHeldMessages } from './getHeldMessages'
import { getOlder, type Messages } from './messageWindow'

interface Page {
  /** Only messages created before that time; without it the newest. */
  lt?: string
}

/** Fetches the messages of a chat that the device lacks. Raises "change". */
export class MessagePages extends Events {
  /** Whether the service may have older ones. */
  more = true

  /** What was shown before all data were loaded anew, and hasn't come again yet. */
  awaited: Messages = []

  private asked: Page | null = null
  private request: RequestHandle | null = null
  private failed: Page | null = null

  constructor(
    private readonly entityManager: EntityManager,
    private readonly discussion: DiscussionModel,
  ) {
    super()
  }

  get isFetching(): boolean {
    return this.asked !== null
  }

  get isFetchingNewest(): boolean {
    return this.asked !== null && this.asked.lt === undefined
  }

  /** Until it is asked for again: by the user, or when the network is back. */
  get hasFailed(): boolean {
    return this.failed !== null
  }

  /** One page at a time: when it has come, the thread tells whether it needs another. */
  fetch(lt?: string): void {
    if (this.asked) return
    const page: Page = lt ? { lt } : {}
    this.asked = page
    this.failed = null
    this.trigger('change')
    const options = { discussionId: this.discussion.id, ...page }
    this.request = this.entityManager.getAPI().getDiscussionMessages(options, (response) => {
      if (this.asked !== page) return
      this.asked = null
      this.take(page, response)
      this.trigger('change')
    })
  }

  fetchOlder(): void {
    this.fetch(this.getHeld()[0]?.get('createdAt'))
  }

  /** All data were loaded anew, and may lack messages that were held. Those shown stay meanwhile. */
  renew(shown: Messages): void {
    this.end()
    this.awaited = shown
    this.fetch()
  }

  readonly retry = (): void => {
    if (this.failed) this.fetch(this.failed.lt)
  }

  end(): void {
    this.asked = null
    this.request?.abort()
  }

  private getHeld(): Messages {
    return getHeldMessages(this.discussion.id, this.entityManager)
  }

  private take(page: Page, { status, body }: ApiResponse): void {
    if (status !== 200) {
      this.failed = page
      return
    }
    const { entityManager, discussion } = this
    const countBefore = this.getHeld().length
    loadAnswer(entityManager, body)
    const held = this.getHeld()
    const oldestAt = held[0]?.get('createdAt')
    if (oldestAt) entityManager.setDiscussionLoaded(discussion, oldestAt, true)
    this.more = (body as { more?: boolean } | null)?.more === true
    this.awaited = this.more ? getOlder(this.awaited, held) : []
    // A thread only tells that its start is near when it has grown.
    const isAsBefore = !page.lt && held.length === countBefore
    // From the same time on, the same page would come again.
    const isAwaiting = this.awaited.length > 0 && oldestAt !== page.lt
    if (this.more && (isAsBefore || isAwaiting)) this.fetchOlder()
  }
}
