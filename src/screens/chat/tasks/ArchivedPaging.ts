import { ServerTime } from '../../../api/serverTime'
import type { ApiResponse, Done, RequestHandle } from '../../../api/types'
import { Events } from '../../../app/events'
import { logError } from '../../../app/log'
import { askForEntities } from '../../../entities/askForEntities'
import type { EntityManager } from '../../../entities/EntityManager'
import { loadAnswer } from '../../../entities/loadAnswer'
import type { ArchiveReach, PeopleTaskView } from './peopleTaskSections'

interface ArchivePage extends ArchiveReach {
  isLoading: boolean
  hasFailed: boolean
  /** Whether the user has seen enough of the message about it. */
  isDismissed: boolean
}

/** Null while the archive isn't shown. */
type Archive = Readonly<Record<PeopleTaskView, ArchivePage>> | null

/** What is called once the answer is taken in. */
type Next = () => void

/**
 * Fetches the archived tasks of a chat, page by page, for both lists. Raises "change" with each step.
 * What a screen has asked for comes to the store even when the screen has gone.
 */
export class ArchivedPaging extends Events {
  value: Archive = null
  /** Another list from each new start on: answers that belong to an earlier one don't count. */
  private requests: RequestHandle[] = []

  constructor(
    private readonly entityManager: EntityManager,
    private readonly partnerId: string | undefined,
  ) {
    super()
  }

  readonly toggle = (): void => {
    if (this.value) this.hide()
    else this.restart()
  }

  /** All data were loaded anew, without what was fetched here. */
  readonly renew = (): void => {
    if (this.value) this.restart()
  }

  private hide(): void {
    this.abort()
    this.take(null)
  }

  /** Asks for the latest again. Until they come, all stays as it is. */
  readonly restart = (): void => {
    this.abort()
    const now = ServerTime.timestamp()
    const isLoading = this.partnerId !== undefined
    const start = { since: now, hasMore: isLoading, hasFailed: false, isDismissed: false }
    const begin = (view: PeopleTaskView) => ({ ...(this.value?.[view] ?? start), isLoading })
    this.take({ RECEIVED: begin('RECEIVED'), SENT: begin('SENT') })
    if (isLoading) this.load('SENT', now, () => this.load('RECEIVED', now))
  }

  readonly loadMore = (view: PeopleTaskView): void => {
    const page = this.value?.[view]
    if (!page?.hasMore || page.isLoading) return
    this.change(view, { isLoading: true })
    this.load(view, page.since)
  }

  /** Until something fails anew. */
  readonly dismissFailure = (): void => {
    this.change('RECEIVED', { isDismissed: true })
    this.change('SENT', { isDismissed: true })
  }

  /** An aborted call answers too, as one that failed. */
  private abort(): void {
    const { requests } = this
    this.requests = []
    for (const request of requests) request.abort()
  }

  private load(view: PeopleTaskView, before: string, next?: Next): void {
    const { requests } = this
    const query = { lt: before, userId: this.partnerId, type: view }
    const ask = (done: Done) => this.entityManager.getAPI().getPeopleArchivedTasks(query, done)
    const request = askForEntities(this.entityManager, ask, (answer) => {
      if (this.requests !== requests) return
      this.takeAnswer(view, before, answer)
      next?.()
    })
    requests.push(request)
  }

  private takeAnswer(view: PeopleTaskView, before: string, { status, body }: ApiResponse): void {
    if (status !== 200) {
      if (status !== 0) logError('API Error: unable to load people archived tasks', status)
      const failure = { hasFailed: true, isDismissed: false }
      this.change(view, { isLoading: false, hasMore: false, ...failure })
      return
    }
    const { tasks = [], more = false } = (body ?? {}) as ArchivedBody
    // A task can be archived without ever having been completed.
    const since = tasks.findLast(({ completedAt }) => completedAt)?.completedAt ?? before
    loadAnswer(this.entityManager, body)
    // From the same time on, the same page would come again.
    const hasMore = more && since !== before
    this.change(view, { since, hasMore, isLoading: false, hasFailed: false })
  }

  private change(view: PeopleTaskView, change: Partial<ArchivePage>): void {
    if (this.value) this.take({ ...this.value, [view]: { ...this.value[view], ...change } })
  }

  private take(value: Archive): void {
    this.value = value
    this.trigger('change')
  }
}

interface ArchivedBody {
  tasks?: readonly { completedAt?: string | null }[]
  more?: boolean
}
