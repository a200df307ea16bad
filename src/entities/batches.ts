import { logError } from '../app/log'
import { runCallback } from '../app/runCallback'
import { newId } from '../platform/random'
import type { ProcessedCallback } from '../sync/messages'
import type { BaseModel } from './BaseModel'
import { countdown } from './countdown'
import type { EntityManager } from './EntityManager'
import type { BatchItemTypes, EntityType } from './EntityTypes'
import { storeEntity } from './entityDatabases'
import type { Message } from './Message'
import type { Patch } from './patchEngine'

/** One change of an open batch: made already, but neither sent nor written. */
export type BatchItem = {
  type: keyof typeof BatchItemTypes
  entity: BaseModel
  patches?: Patch[]
  processedCallback: ProcessedCallback | undefined
  persistToDb: boolean
  /** False for an entity that was held before it was added. */
  updateExisting: boolean
  outboundMessage?: Message
  /** Takes the change back. */
  undo: () => void
}

export type Batches = Map<string, BatchItem[]>

export function beginBatch(em: EntityManager): string {
  const id = newId()
  em.batches.set(id, [])
  return id
}

/** Runs one batched call. When it fails, the whole batch is taken back and the result is false. */
export function addBatchItemOrRollback<T>(
  em: EntityManager,
  { batchId, addItem }: { batchId: string; addItem: () => T },
): T | false {
  try {
    return addItem()
  } catch (error) {
    logError('EM: rolling back a batch', error)
    em.rollbackBatch(batchId)
    return false
  }
}

export function rollbackBatch(em: EntityManager, batchId: string): void {
  const items = em.batches.get(batchId) ?? []
  em.batches.delete(batchId)
  for (const { undo } of items.toReversed()) runCallback('EM', undo)
}

export function commitBatch(
  em: EntityManager,
  { batchId, persistToDbCallback }: { batchId: string; persistToDbCallback?: () => void },
): void {
  const items = em.batches.get(batchId) ?? []
  em.batches.delete(batchId)
  const messages = items.flatMap(({ outboundMessage: message, processedCallback }) =>
    message ? { message, processedCallback } : [],
  )
  em.outboundMessageManager.queueMessages(messages)
  writeItems(em, items, persistToDbCallback)
}

function writeItems(em: EntityManager, items: BatchItem[], callback?: () => void): void {
  const written = items.filter(
    ({ persistToDb, entity }) => persistToDb && em.databases[entity.entityType as EntityType],
  )
  if (written.length === 0) {
    callback?.()
    return
  }
  const persistToDbCallback = countdown(written.length, callback)
  for (const { entity, updateExisting } of written) {
    storeEntity(em, entity, { updateExisting, persistToDbCallback })
  }
}
