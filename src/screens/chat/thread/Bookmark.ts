import { Events } from '../../../basics/events'
import { isEqual } from '../../../basics/isEqual'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import type { Messages } from './messageWindow'
import type { ThreadView } from './threadListTypes'
import { countUnread, findFirstUnread, isLater } from './unreadMarker'

/** What there is of a thread by now. */
export interface Thread {
  held: Messages
  shown: Messages
  /** Those that came in behind what the user had read, oldest first. */
  late: Messages
  userId: string | undefined
  /** Whether the user looks at the thread. */
  isSeen: boolean
  isFetchingNewest: boolean
  /** The user has come to these late ones. */
  forgetLate: (ids: readonly string[]) => void
}

/** The first message that is new to the user. */
interface Mark {
  kind: 'unread' | 'late'
  id: string
  /** "sought" while the user is taken there, "passed" when they went by on their way to the end. */
  stage: 'ahead' | 'sought' | 'passed' | 'seen'
  /** Whoever was at the end has seen it come, and needs no line above it. */
  hasLine: boolean
}

export interface BookmarkLook {
  /** The marked message, which the thread watches. */
  firstId: string | null
  /** The same, if a line stands above it. */
  dividerId: string | null
  /** Whether the user hasn't come to it yet, and is offered to be taken there. */
  isOutOfSight: boolean
  /** How many messages are new. */
  count: number
}

/** How long the end of a thread is looked at before all counts as read. */
const READING = 2000

/** What two people write at the same time crosses: it stands in view as soon as the thread is drawn. */
const DRAWING = 300

const hasCome = ({ kind, stage }: Mark): boolean =>
  stage === 'seen' || (stage === 'passed' && kind === 'unread')

/** Whoever comes back to the end has passed what is unread. To a late message they are led all the same. */
function getNextStage(mark: Mark, { isMarkedInView }: ThreadView, isBack: boolean): Mark['stage'] {
  if (isMarkedInView || mark.stage === 'seen') return 'seen'
  return isBack && mark.kind === 'unread' ? 'passed' : mark.stage
}

/**
 * Where the user stopped reading. The chat itself counts as seen at once; this stays until the user has
 * come to the end, or has written. Then it is the first message that came in late, until it was in view.
 */
export class Bookmark extends Events {
  /** Raises "change" when it is another. */
  look: BookmarkLook

  private mark: Mark | null = null
  private count = 0
  /** But for those that stand among the unread ones. */
  private lateIds: readonly string[] = []
  /** Null before the thread is drawn. */
  private isAtEnd: boolean | null = null
  /** Whether a late message didn't come into view by itself. */
  private isMissed = false
  private timer: ReturnType<typeof setTimeout> | undefined
  /** What the timer is for. */
  private awaited: string | null = null
  /** The time of the newest message that will soon count as read. */
  private readingAt: string | null = null

  constructor(
    private readAt: string,
    private thread: Thread,
  ) {
    super()
    this.place()
    this.look = this.getLook()
  }

  follow(thread: Thread): void {
    this.thread = thread
    this.update()
  }

  /** Nobody looks at the thread any more. */
  end(): void {
    this.follow({ ...this.thread, isSeen: false })
  }

  /** Called at each step of a scroll. */
  readonly see = (view: ThreadView): void => {
    const { mark, isAtEnd } = this
    const isBack = view.isAtEnd && isAtEnd === false
    const next = mark && mark.id === view.markedKey ? getNextStage(mark, view, isBack) : null
    if (view.isAtEnd === isAtEnd && (!next || next === mark?.stage)) return
    this.isAtEnd = view.isAtEnd
    if (mark && next) this.mark = { ...mark, stage: next }
    this.update()
  }

  /** The user is being taken to the marked message. */
  readonly seek = (): void => {
    if (!this.mark || !this.look.isOutOfSight) return
    this.mark = { ...this.mark, stage: 'sought' }
    this.update()
  }

  readonly markRead = (): void => this.readTo(this.newestAt)

  private get newestAt(): string | null {
    return this.thread.held.at(-1)?.get('createdAt') ?? null
  }

  private readTo(time: string | null): void {
    if (!time || !isLater(time, this.readAt)) return
    this.readAt = time
    this.update()
  }

  private update(): void {
    this.place()
    this.followLate()
    this.startReading()
    const look = this.getLook()
    if (!isEqual(look, this.look)) {
      this.look = look
      this.trigger('change')
    }
    this.forgetAmongUnread()
  }

  /** Finds the first new message. */
  private place(): void {
    const { held, late, userId, isSeen } = this.thread
    const { mark, newestAt } = this
    const isOwn = newestAt !== null && held.at(-1)?.get('createdBy') === userId
    if (isOwn && isLater(newestAt, this.readAt)) this.readAt = newestAt
    const unreadId = findFirstUnread(held, this.readAt, userId)
    this.lateIds = late.filter((each) => !this.isUnread(each)).map(({ id }) => id)
    this.count = countUnread(held, unreadId) + this.lateIds.length
    const id = unreadId ?? this.lateIds[0]
    const kind = unreadId ? 'unread' : 'late'
    // An older one, found by the first load, takes over the line.
    const hasLine = !(isSeen && this.isAtEnd) || (mark?.kind === kind && mark.hasLine)
    if (!id) this.mark = null
    else if (id === mark?.id) this.mark = { ...mark, kind }
    else this.mark = { kind, id, stage: 'ahead', hasLine }
  }

  private getLook(): BookmarkLook {
    const { mark, count, isAtEnd, isMissed } = this
    if (!mark) return { firstId: null, dividerId: null, isOutOfSight: false, count }
    const { id, kind, stage } = mark
    const isAhead = kind === 'late' ? isMissed : mark.hasLine && !hasCome(mark)
    const isShown = this.thread.shown.some((message) => message.id === id)
    const isOutOfSight = isAtEnd !== null && isAhead && stage !== 'sought' && isShown
    return { firstId: id, dividerId: mark.hasLine ? id : null, isOutOfSight, count }
  }

  /** What is at the end counts as read after a while, also when the user then looks elsewhere, or more comes. */
  private startReading(): void {
    const { mark, isAtEnd, newestAt } = this
    const { isSeen, isFetchingNewest } = this.thread
    if (mark?.kind !== 'unread' || !isSeen || !isAtEnd || isFetchingNewest) return
    if ((mark.hasLine && !hasCome(mark)) || newestAt === this.readingAt) return
    this.readingAt = newestAt
    setTimeout(() => this.readTo(newestAt), READING)
  }

  /** A late message is offered when it doesn't come into view by itself, and forgotten once it has. */
  private followLate(): void {
    const { mark, lateIds } = this
    const isLate = mark?.kind === 'late' && this.isAtEnd !== null
    const isFound = isLate && mark.stage === 'seen'
    if (!isLate || isFound) this.isMissed = false
    if (isLate && !isFound) {
      this.waitFor('view', DRAWING, () => {
        this.isMissed = true
        if (this.mark) this.mark = { ...this.mark, hasLine: true }
        this.update()
      })
    } else if (isFound && this.thread.isSeen) {
      // The others are seen on the way back.
      const forget = () => this.thread.forgetLate(lateIds)
      this.waitFor(lateIds.join(), mark.hasLine ? READING : 0, forget)
    } else this.waitFor(null)
  }

  private waitFor(what: string | null, time = 0, act = () => {}): void {
    if (what === this.awaited) return
    clearTimeout(this.timer)
    this.awaited = what
    if (what !== null) this.timer = setTimeout(act, time)
  }

  /** These late ones are marked together with all others that are unread. */
  private forgetAmongUnread(): void {
    const { late, isSeen, forgetLate } = this.thread
    const among = late.filter((message) => this.isUnread(message))
    if (!isSeen || among.length === 0) return
    this.thread = { ...this.thread, late: late.filter((message) => !among.includes(message)) }
    forgetLate(among.map(({ id }) => id))
  }

  private readonly isUnread = (message: DiscussionMessageModel): boolean =>
    isLater(message.get('createdAt'), this.readAt)
}
