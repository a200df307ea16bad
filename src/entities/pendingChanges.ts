import { isEqual } from '../app/isEqual'
import type { EntityAttributes } from './BaseModel'
import type { EntityManager } from './EntityManager'
import { applyPatchesToRecord, type Patch } from './patchEngine'

/**
 * What the server sends, with the user's changes on top that it hasn't put in order yet: so a load
 * never takes work from the screen that is still on its way.
 */
export function withPendingChanges(em: EntityManager, record: EntityAttributes): EntityAttributes {
  const pending = em.outboundMessageManager.getPendingUpdates(record._id)
  if (pending.length === 0) return record
  const changed = { ...record }
  for (const message of pending) {
    for (const patch of message.data.patches as Patch[]) {
      if (!addsHeldElement(changed, patch)) applyPatchesToRecord(changed, [patch])
    }
  }
  return changed
}

/** Whether the patch would add an element that the record's list has already. */
export function addsHeldElement(record: Record<string, unknown>, patch: Patch): boolean {
  if (patch.op !== 'ADD') return false
  const list = record[patch.path.split('/')[1] ?? '']
  return Array.isArray(list) && list.some((element) => isSameElement(element, patch.value))
}

function isSameElement(element: unknown, added: unknown): boolean {
  const id = (added as { _id?: string } | null)?._id
  return id ? (element as { _id?: string } | null)?._id === id : isEqual(element, added)
}
