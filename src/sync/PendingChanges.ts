import { getPlaces } from './branchPlaces'
import type { QueuedMessage } from './messages'

/** The entity that a message makes or changes. */
export function getEntityId({ type, data }: QueuedMessage): string | null {
  if (type === 'UPDATE_ENTITY') return data.id as string
  if (type === 'CREATE_ENTITY') return (data.attributes as { _id: string })._id
  return null
}

/** The entity that a message makes or changes, or all that a layout moves. */
export function getEntityIds(message: QueuedMessage): string[] {
  const id = getEntityId(message)
  return id === null ? getPlaces(message).map(({ paperItemId }) => paperItemId) : [id]
}

/**
 * The user's changes that the server hasn't put in order yet, by entity: what comes from the server
 * is shown with them on top.
 */
export class PendingChanges {
  private readonly byEntity = new Map<string, Set<QueuedMessage>>()

  add(message: QueuedMessage): void {
    for (const id of getEntityIds(message)) {
      const messages = this.byEntity.get(id)
      if (messages) messages.add(message)
      else this.byEntity.set(id, new Set([message]))
    }
  }

  /** The server has answered the message, or has sent it back among the changes of all. */
  remove(message: QueuedMessage): void {
    for (const id of getEntityIds(message)) {
      const messages = this.byEntity.get(id)
      messages?.delete(message)
      if (messages?.size === 0) this.byEntity.delete(id)
    }
  }

  has(message: QueuedMessage): boolean {
    const [id = ''] = getEntityIds(message)
    return this.byEntity.get(id)?.has(message) === true
  }

  /** Oldest first. */
  get(entityId: string): QueuedMessage[] {
    return [...(this.byEntity.get(entityId) ?? [])]
  }
}
