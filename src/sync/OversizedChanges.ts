import type { QueuedMessage } from './messages'
import { getEntityId } from './PendingChanges'

/** Whether a later change of the same entity sets all anew that a message sets. */
export function isOverwritten(message: QueuedMessage, later: QueuedMessage): boolean {
  const isUpdate = [message, later].every(({ type }) => type === 'UPDATE_ENTITY')
  if (!isUpdate || getEntityId(message) !== getEntityId(later)) return false
  const getPatches = ({ data }: QueuedMessage) =>
    (data.patches ?? []) as { op: string; path: string }[]
  const set = getPatches(later).flatMap(({ op, path }) => (op === 'UPDATE' ? [path] : []))
  return getPatches(message).every(({ op, path }) => op === 'UPDATE' && set.includes(path))
}

/**
 * Changes that are too large to be sent, and the later ones that need them: those of the same entity,
 * and whatever names an entity that the server doesn't know yet. Nothing of it is stored, so that the
 * next start tries them all again.
 */
export class OversizedChanges {
  private readonly messageIds = new Set<string>()
  private readonly entityIds = new Set<string>()
  private readonly unknownIds = new Set<string>()

  has({ _id }: QueuedMessage): boolean {
    return this.messageIds.has(_id)
  }

  add(message: QueuedMessage): void {
    this.messageIds.add(message._id)
    const entityId = getEntityId(message)
    if (entityId === null) return
    this.entityIds.add(entityId)
    if (message.type === 'CREATE_ENTITY') this.unknownIds.add(entityId)
  }

  /** Whether the message has to wait for one of these. */
  isNeededBy(message: QueuedMessage): boolean {
    if (this.entityIds.has(getEntityId(message) ?? '')) return true
    if (this.unknownIds.size === 0) return false
    const text = JSON.stringify(message.data)
    return [...this.unknownIds].some((id) => text.includes(id))
  }

  remove({ _id }: QueuedMessage): void {
    this.messageIds.delete(_id)
  }
}
