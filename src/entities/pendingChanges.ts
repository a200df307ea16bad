import type { EntityAttributes } from './BaseModel'
import type { EntityManager } from './EntityManager'
import type { EntityType } from './EntityTypes'
import { applyPatchesToRecord, type Patch } from './patchEngine'

/**
 * What the server sends, with the user's changes on top that it hasn't put in order yet: so a load
 * never takes work from the screen that is still on its way.
 */
export function withPendingChanges(em: EntityManager, record: EntityAttributes): EntityAttributes {
  const pending = em.outboundMessageManager.getPendingUpdates(record._id)
  if (pending.length === 0) return record
  const changed = { ...record }
  for (const { data } of pending) applyPatchesToRecord(changed, data.patches as Patch[])
  return changed
}

/** What the user has made and the server hasn't put in order yet, so that its data may lack it. */
export function getPendingCreations({
  outboundMessageManager: queue,
}: EntityManager): { type: EntityType; id: string }[] {
  return queue.messageQueue
    .filter((message) => message.type === 'CREATE_ENTITY' && queue.isPending(message))
    .map(({ data }) => ({
      type: data.type as EntityType,
      id: (data.attributes as EntityAttributes)._id,
    }))
}
