import type { Api } from '../api/Api'
import { readError } from '../api/errorBody'
import type { RequestHandle } from '../api/types'
import { EventBus } from '../app/eventBus'
import { log, logError } from '../app/log'
import { random } from '../platform/random'
import type { QueuedMessage } from './messages'
import { judge, type Verdict } from './syncAnswer'

const LONGEST_RETRY_DELAY = 600000

/** Where the loop takes messages from, and whom it tells what became of them. */
interface Outbox {
  api: Pick<Api, 'sync'>
  /** What the signed-in user has unsent, in order. */
  getUnsent(): QueuedMessage[]
  isQueued(id: string): boolean
  /** Runs before each attempt; what can't be made ready goes later. */
  prepare(messages: QueuedMessage[], done: (ready: QueuedMessage[]) => void): void
  onAccepted(messages: QueuedMessage[]): void
  onRefused(message: QueuedMessage): void
  /** Even alone the message is too large. It is unsent no longer. */
  onTooLarge(message: QueuedMessage): void
  onEnd(reason: 'done' | 'signedOut'): void
}

const toWire = (message: QueuedMessage): QueuedMessage => {
  const { begun, ...sent } = message
  return begun ? sent : message
}

/** Sends one batch until the server has judged it; at most one request or one retry is pending. */
export class SendLoop {
  stopCurrentDoSyncLoopRequested = false
  private apiSyncRequestHandle: RequestHandle | null = null
  private syncRetryTimeout: { callback: () => void; handle: ReturnType<typeof setTimeout> } | null =
    null
  /** The running round; answers to an earlier one are void. */
  private round: object | null = null
  /** Messages of a refused batch: each goes alone, so that only the one at fault is lost. */
  private readonly suspects = new Set<string>()
  /** How many messages go together: fewer after a batch that was too large, until all are sent. */
  private limit = Number.POSITIVE_INFINITY
  /** How much larger the part after one that has arrived may be: a slow network soon takes more. */
  private growth = 1

  constructor(private readonly outbox: Outbox) {}

  get isSyncing(): boolean {
    return this.round !== null
  }

  getBatch(): QueuedMessage[] {
    const suspect = this.getSuspect()
    return suspect ? [suspect] : this.outbox.getUnsent().slice(0, this.limit)
  }

  start(batch: QueuedMessage[]): void {
    this.round = {}
    EventBus.trigger('outbound_message_manager/sync:start')
    this.stopCurrentDoSyncLoopRequested = false
    this.send(batch, 0)
  }

  /** Breaks off without a trace: nothing is retried and a late answer changes nothing. */
  abort(): void {
    this.clearSyncRetryTimeout()
    this.round = null
    this.apiSyncRequestHandle?.abort()
    this.apiSyncRequestHandle = null
  }

  /** Ends a waiting loop now, and a sending one after its answer. */
  stopCurrentDoSyncLoop(): void {
    this.stopCurrentDoSyncLoopRequested = true
    this.syncRetryTimeout?.callback()
  }

  clearSyncRetryTimeout(): void {
    if (this.syncRetryTimeout) clearTimeout(this.syncRetryTimeout.handle)
    this.syncRetryTimeout = null
  }

  private send(batch: QueuedMessage[], attempts: number): void {
    // An acknowledgement may have arrived though the answer was lost.
    const messages = batch.filter(({ _id }) => this.outbox.isQueued(_id))
    if (this.stopCurrentDoSyncLoopRequested || messages.length === 0) {
      this.end('done')
      return
    }
    const { round } = this
    this.outbox.prepare(messages, (ready) => {
      if (round !== this.round) return
      if (ready.length > 0) this.upload(ready, attempts)
      else this.retryLater(messages, attempts + 1)
    })
  }

  private upload(messages: QueuedMessage[], attempts: number): void {
    const { round } = this
    const startedAt = Date.now()
    const request = { messages: messages.map(toWire), numberQueuedMessage: messages.length }
    this.apiSyncRequestHandle = this.outbox.api.sync(request, (response) => {
      if (round !== this.round) return
      this.apiSyncRequestHandle = null
      if (response.status === 400) {
        const code = readError(response)?.code
        logError('API Error: Server rejected sync messages', code, messages.length)
      }
      this.onVerdict(messages, judge(response, Date.now() - startedAt), attempts + 1)
    })
  }

  private onVerdict(messages: QueuedMessage[], verdict: Verdict, attempts: number): void {
    switch (verdict) {
      case 'failed':
        this.retryLater(messages, attempts)
        break
      case 'tooSlow':
        this.halve(messages, 2)
        this.retryLater(messages.slice(0, this.limit), attempts)
        break
      case 'accepted':
        this.outbox.onAccepted(messages)
        this.limit *= this.growth
        this.goOn()
        break
      case 'refused':
        this.onRefused(messages)
        this.goOn()
        break
      case 'tooLarge':
        this.onTooLarge(messages)
        this.send(this.getBatch(), 0)
        break
      default:
        this.end(verdict === 'signedOut' ? 'signedOut' : 'done')
    }
  }

  private halve(messages: QueuedMessage[], growth: number): void {
    this.limit = Math.ceil(messages.length / 2)
    this.growth = growth
    log('OMM: sending in smaller parts', this.limit)
  }

  private onTooLarge(messages: QueuedMessage[]): void {
    const [message] = messages
    if (message && messages.length === 1) {
      this.outbox.onTooLarge(message)
      // It alone may have made the batches too large.
      this.limit = Number.POSITIVE_INFINITY
    } else this.halve(messages, 1)
  }

  private onRefused(messages: QueuedMessage[]): void {
    const [message] = messages
    if (message && messages.length === 1) this.outbox.onRefused(message)
    else for (const { _id } of messages) this.suspects.add(_id)
  }

  /** The parts of one batch follow each other at once; all else begins a new round. */
  private goOn(): void {
    const isInParts = this.limit < Number.POSITIVE_INFINITY
    const next = this.getBatch()
    if (next.length === 0) this.limit = Number.POSITIVE_INFINITY
    if (this.suspects.size > 0 || isInParts) this.send(next, 0)
    else this.end('done')
  }

  /** The next message to be sent alone: suspects are older than whatever was queued since. */
  private getSuspect(): QueuedMessage | null {
    if (this.suspects.size === 0) return null
    const [oldest] = this.outbox.getUnsent()
    if (oldest && this.suspects.has(oldest._id)) return oldest
    this.suspects.clear()
    return null
  }

  private retryLater(messages: QueuedMessage[], attempts: number): void {
    const delay = Math.min(Math.floor(random() * attempts ** 2 * 1000), LONGEST_RETRY_DELAY)
    log(`OMM:sync error: trying to sync messages again in ${delay}ms`)
    if (this.stopCurrentDoSyncLoopRequested) {
      this.end('done')
      return
    }
    const callback = () => {
      this.clearSyncRetryTimeout()
      this.send(messages, attempts)
    }
    this.syncRetryTimeout = { callback, handle: setTimeout(callback, delay) }
  }

  private end(reason: 'done' | 'signedOut'): void {
    this.round = null
    this.outbox.onEnd(reason)
  }
}
