import type { QueuedMessage } from './messages'
import { PendingChanges } from './PendingChanges'

/**
 * The user's messages in the order in which they were made. Each change and each inbound message
 * asks it something, so finding, removing and counting cost the same however many wait.
 */
export class OutboundQueue {
  // A map keeps the order in which its keys were added.
  private readonly messages = new Map<string, QueuedMessage>()
  private readonly unsentByUser = new Map<string, number>()
  readonly pending = new PendingChanges()

  add(message: QueuedMessage): void {
    this.remove(message._id)
    this.messages.set(message._id, message)
    this.pending.add(message)
    if (!message.sent) this.countUp(message.userId, 1)
  }

  get(id: string): QueuedMessage | null {
    return this.messages.get(id) ?? null
  }

  remove(id: string): QueuedMessage | null {
    const message = this.get(id)
    if (!message) return null
    if (!message.sent) this.countUp(message.userId, -1)
    this.pending.remove(message)
    this.messages.delete(id)
    return message
  }

  /** Does nothing for a message that is no longer queued: its acknowledgement was faster. */
  markSent(id: string, sentAt: Date): boolean {
    const message = this.get(id)
    if (!message || message.sent) return false
    this.countUp(message.userId, -1)
    message.sent = true
    message.sentAt = sentAt
    return true
  }

  countUnsent(userId: string): number {
    return this.unsentByUser.get(userId) ?? 0
  }

  unsentOf(userId: string): QueuedMessage[] {
    if (this.countUnsent(userId) === 0) return []
    return this.toArray().filter((message) => message.userId === userId && !message.sent)
  }

  toArray(): QueuedMessage[] {
    return [...this.messages.values()]
  }

  private countUp(userId: string, by: number): void {
    this.unsentByUser.set(userId, this.countUnsent(userId) + by)
  }
}
