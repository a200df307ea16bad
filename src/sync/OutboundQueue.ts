import type { QueuedMessage } from './messages'
import { isOverwritten, OversizedChanges } from './OversizedChanges'
import { PendingChanges } from './PendingChanges'

/**
 * The user's messages in the order in which they were made. Each change and each inbound message
 * asks it something, so finding, removing and counting cost the same however many wait.
 */
export class OutboundQueue {
  // A map keeps the order in which its keys were added.
  private readonly messages = new Map<string, QueuedMessage>()
  /** How many messages of each user are to be sent. */
  private readonly unsentByUser = new Map<string, number>()
  /** By themselves too large to be sent. */
  private readonly tooLarge = new Set<QueuedMessage>()
  private oversized = new OversizedChanges()
  readonly pending = new PendingChanges()

  add(message: QueuedMessage): void {
    this.remove(message._id)
    this.messages.set(message._id, message)
    this.pending.add(message)
    if (message.sent) return
    if (this.oversized.isNeededBy(message)) this.oversized.add(message)
    else this.countUp(message.userId, 1)
  }

  get(id: string): QueuedMessage | null {
    return this.messages.get(id) ?? null
  }

  remove(id: string): QueuedMessage | null {
    const message = this.get(id)
    if (!message) return null
    if (this.isToBeSent(message)) this.countUp(message.userId, -1)
    this.pending.remove(message)
    this.messages.delete(id)
    this.oversized.remove(message)
    if (this.tooLarge.delete(message)) this.release()
    return message
  }

  /** Does nothing for a message that is no longer queued: its acknowledgement was faster. */
  markSent(id: string, sentAt: Date): boolean {
    const message = this.get(id)
    if (!message || message.sent) return false
    if (this.isToBeSent(message)) this.countUp(message.userId, -1)
    message.sent = true
    message.sentAt = sentAt
    return true
  }

  /** Sets a message aside that is too large to be sent, with all that has to wait for it. */
  setAside(message: QueuedMessage): void {
    this.tooLarge.add(message)
    for (const each of this.unsentOf(message.userId)) {
      if (each !== message && !this.oversized.isNeededBy(each)) continue
      this.oversized.add(each)
      this.countUp(each.userId, -1)
    }
  }

  /** What has waited for a message that is gone can be sent, unless it needs another one. */
  private release(): void {
    const { oversized } = this
    this.oversized = new OversizedChanges()
    for (const message of this.messages.values()) {
      if (oversized.has(message) && !message.sent) this.countUp(message.userId, 1)
    }
    for (const message of this.tooLarge) this.setAside(message)
  }

  /** The changes that are too large and of which a later one leaves nothing. */
  getOverwritten(later: QueuedMessage): QueuedMessage[] {
    return [...this.tooLarge].filter(
      (message) => message !== later && isOverwritten(message, later),
    )
  }

  /** What the server hasn't got, whether it can be sent or not. */
  undeliveredOf(userId: string): QueuedMessage[] {
    return this.toArray().filter((message) => message.userId === userId && !message.sent)
  }

  countUnsent(userId: string): number {
    return this.unsentByUser.get(userId) ?? 0
  }

  unsentOf(userId: string): QueuedMessage[] {
    if (this.countUnsent(userId) === 0) return []
    return this.undeliveredOf(userId).filter((message) => this.isToBeSent(message))
  }

  toArray(): QueuedMessage[] {
    return [...this.messages.values()]
  }

  private isToBeSent(message: QueuedMessage): boolean {
    return !message.sent && !this.oversized.has(message)
  }

  private countUp(userId: string, by: number): void {
    this.unsentByUser.set(userId, this.countUnsent(userId) + by)
  }
}
