import { log, logError } from '../app/log'
import type { EntityAttributes } from './BaseModel'
import { buildModels } from './buildModels'
import { countdown } from './countdown'
import type { EntityManager } from './EntityManager'
import type { EntityType } from './EntityTypes'
import { markDamaged } from './entityDatabases'
import { getEntityMappings } from './entityMappings'
import { restoreLoadedMarks } from './loadedMarks'
import { orderGroupEntities } from './orderGroupEntities'
import { getPendingCreations } from './pendingChanges'

type Stored = Map<EntityType, () => EntityAttributes[]>

/** The start without the server: everything comes from disk, and nobody is told. */
export function loadEntitiesFromDatabase(em: EntityManager, callback: () => void): void {
  const types = em.getCollectionKeys()
  const stored: Stored = new Map()
  const done = countdown(types.length, () => {
    takeStoredEntities(em, stored)
    unmarkPendingCreations(em)
    restoreLoadedMarks(em, callback)
  })
  for (const type of types) {
    readDatabase(em, type, (read) => {
      stored.set(type, read)
      done()
    })
  }
}

function readDatabase(
  em: EntityManager,
  type: EntityType,
  done: (read: () => EntityAttributes[]) => void,
): void {
  const database = em.databases[type]
  if (!database) {
    done(() => [])
    return
  }
  database.findLater((error, read) => {
    if (error) logError('EM: error reading entities from DB', type, error)
    done(read)
  })
}

const byCreatedAt = (a: EntityAttributes, b: EntityAttributes) =>
  a.createdAt < b.createdAt ? -1 : a.createdAt > b.createdAt ? 1 : 0

function takeStoredEntities(em: EntityManager, stored: Stored): void {
  for (const { type } of getEntityMappings()) {
    const collection = em.collections[type]
    const read = stored.get(type)
    if (!collection || !read) continue
    collection.addLate(() => {
      const records = read().sort(byCreatedAt)
      if (em.databases[type]?.hasLostLines) markDamaged()
      log('EM: loading entities from database:', type, records.length)
      const ordered = type === 'GROUP' ? orderGroupEntities(records) : records
      return buildModels(type, collection, ordered)
    })
  }
}

/** The server doesn't know these yet. */
function unmarkPendingCreations(em: EntityManager): void {
  for (const { type, id } of getPendingCreations(em)) {
    const model = em.collections[type]?.get(id)
    if (model) model.persisted = null
  }
}
