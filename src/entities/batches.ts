import { runCallback } from '../basics/runCallback'
import { logError } from '../log'
import { newId } from '../platform/random'
import type { ProcessedCallback } from '../sync/messages'
import type { BaseModel } from './BaseModel'
import { countdown } from './countdown'
import type { EntityManager } from './EntityManager'
import type { BatchItemTypes, EntityType } from './EntityTypes'
import { storeEntity } from './entityDatabases'
import type { Message } from './Message'
import type { Patch } from './patchEngine'
import { markTouchedDocuments } from './touchedDocuments'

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

export function beginBatch(entityManager: EntityManager): string {
  const id = newId()
  entityManager.batches.set(id, [])
  return id
}

/** Runs one batched call. When it fails, the whole batch is taken back and the result is false. */
export function addBatchItemOrRollback<T>(
  entityManager: EntityManager,
  { batchId, addItem }: { batchId: string; addItem: () => T },
): T | false {
  try {
    return addItem()
  } catch (error) {
    logError('EM: rolling back a batch', error)
    entityManager.rollbackBatch(batchId)
    return false
  }
}

export function rollbackBatch(entityManager: EntityManager, batchId: string): void {
  const items = entityManager.batches.get(batchId) ?? []
  entityManager.batches.delete(batchId)
  for (const { undo } of items.toReversed()) runCallback('EM', undo)
}

export function commitBatch(
  entityManager: EntityManager,
  { batchId, persistToDbCallback }: { batchId: string; persistToDbCallback?: () => void },
): void {
  const items = entityManager.batches.get(batchId) ?? []
  entityManager.batches.delete(batchId)
  const messages = items.flatMap(({ outboundMessage: message, processedCallback }) =>
    message ? { message, processedCallback } : [],
  )
  entityManager.outboundMessageManager.queueMessages(messages)
  writeItems(entityManager, items, persistToDbCallback)
  const sent = items.filter(({ outboundMessage }) => outboundMessage)
  markTouchedDocuments(
    entityManager,
    sent.map(({ entity }) => entity),
  )
}

function writeItems(entityManager: EntityManager, items: BatchItem[], callback?: () => void): void {
  const written = items.filter(
    ({ persistToDb, entity }) =>
      persistToDb && entityManager.databases[entity.entityType as EntityType],
  )
  if (written.length === 0) {
    callback?.()
    return
  }
  const persistToDbCallback = countdown(written.length, callback)
  for (const { entity, updateExisting } of written) {
    storeEntity(entityManager, entity, { updateExisting, persistToDbCallback })
  }
}
