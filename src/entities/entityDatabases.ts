import { DocumentDatabase } from '../app/documentDb'
import { log, logError } from '../app/log'
import { Store } from '../app/store'
import type { BaseModel, EntityAttributes } from './BaseModel'
import { countdown } from './countdown'
import type { EntityManager } from './EntityManager'
import type { EntityType } from './EntityTypes'
import { readFileState } from './fileStates'
import type { EntityDatabase } from './WriteQueue'

type Callback = () => void

export type WriteOptions = {
  /** False writes only what is not stored yet. */
  updateExisting?: boolean
  persistToDbCallback?: Callback
}

/**
 * Raised from the first change that a database missed until everything has been emptied, so that the
 * next start loads all data from the server. It outlives the entity manager, as the files do.
 */
let releaseDamageMark: Callback | null = null

export function markDamaged(): void {
  releaseDamageMark ??= Store.beginDbUpdate()
}

export function setupDatabases(entityManager: EntityManager, callback: Callback): void {
  log('EM: setting up databases')
  forEachType(
    entityManager.getCollectionKeys(),
    (type, done) => entityManager.addDatabase(type, done),
    callback,
  )
}

/** Opens the file of a type. When it can't be read, the app goes on with what it can hold. */
export function addDatabase(
  entityManager: EntityManager,
  type: EntityType,
  callback: Callback,
): void {
  const database: EntityDatabase = new DocumentDatabase<EntityAttributes>(`${type}.db`)
  entityManager.databases[type] = database
  database.load((error) => {
    if (error) {
      logError('EM: error loading DB', type, error)
      markDamaged()
    }
    callback()
  }, readFileState(type))
}

/**
 * Data that are loaded in the same turn take the place of the earlier ones: a crash leaves each
 * database with the ones or the others.
 */
export function emptyEntityDatabases(entityManager: EntityManager, callback: Callback): void {
  log('EM: emptying entity databases')
  entityManager.databaseQueue.reset()
  const earlierDamage = releaseDamageMark
  releaseDamageMark = null
  forEachType(
    entityManager.getCollectionKeys(),
    (type, done) => entityManager.emptyDatabase(type, done),
    () => {
      earlierDamage?.()
      callback()
    },
  )
}

/** Writes that still wait for this database are of no use any more and are dropped. */
export function emptyDatabase(
  entityManager: EntityManager,
  type: EntityType,
  callback: Callback,
): void {
  const database = entityManager.databases[type]
  if (!database) {
    callback()
    return
  }
  const release = Store.beginDbUpdate()
  entityManager.databaseQueue.drop(type)
  database.removeAll((error, removed) => {
    if (error) reportFailure(type, null, error)
    log('EM: cleaned DB', type, removed)
    release()
    callback()
  })
}

/** Writes a whole record. */
export function updateEntityInDB(
  entityManager: EntityManager,
  entityType: EntityType,
  attributes: EntityAttributes,
  options: WriteOptions = {},
): void {
  queueWrite(entityManager, entityType, attributes, options, (database, done) =>
    database.put(attributes, done),
  )
}

/** Writes what the database lacks of an entity. One that has left the device doesn't come back by it. */
export function storeEntity(
  entityManager: EntityManager,
  entity: BaseModel,
  options: WriteOptions,
): void {
  const { attributes, entityType, id } = entity
  queueWrite(entityManager, entityType as EntityType, attributes, options, (database, done) => {
    if (!entityManager.collections[entityType as EntityType]?.get(id)) {
      done(null)
      return
    }
    const changes = entity.takeUnstoredChanges()
    if (!changes || !database.has(id)) database.put(attributes, done)
    else if (Object.keys(changes).length > 0) database.update(id, changes, done)
    else done(null)
  })
}

function queueWrite(
  entityManager: EntityManager,
  entityType: EntityType,
  attributes: EntityAttributes,
  { updateExisting = true, persistToDbCallback }: WriteOptions,
  write: (database: EntityDatabase, done: (error: Error | null) => void) => void,
): void {
  entityManager.databaseQueue.add({
    entityType,
    callback: persistToDbCallback,
    run(database, done) {
      const id = attributes._id
      const finish = (error: Error | null) => {
        if (error) reportFailure(entityType, id, error)
        done()
      }
      if (attributes.deleted === true) {
        log('EM: entity deleted. Removing from DB', entityType, id)
        database.remove([id], (error, removed) => {
          log('EM: entities removed', removed)
          finish(error)
        })
      } else if (updateExisting || !database.has(id)) {
        log('EM: processDatabaseQueue.doEntityUpdate', entityType, id)
        write(database, finish)
      } else {
        done()
      }
    },
  })
}

/** Writes a list at once; unlike a single write it leaves stored documents alone, unless told to. */
export function updateEntitiesInDB(
  entityManager: EntityManager,
  entityType: EntityType,
  list: EntityAttributes[],
  { updateExisting = false, persistToDbCallback }: WriteOptions = {},
): void {
  entityManager.databaseQueue.add({
    entityType,
    callback: persistToDbCallback,
    run(database, done) {
      const written = updateExisting ? list : list.filter(({ _id }) => !database.has(_id))
      const existing = list.length - written.length
      if (!updateExisting)
        log('EM: processDatabaseQueue. existing documents found', entityType, existing)
      if (written.length === 0) {
        done()
        return
      }
      log('EM: processDatabaseQueue.doEntitiesInsert', entityType, list.length)
      log('EM: processDatabaseQueue.doEntitiesInsert. Going to insert', written.length)
      database.insert(written, (error, inserted) => {
        if (error) reportFailure(entityType, written.length, error)
        log('EM: processDatabaseQueue.doEntitiesInsert. Insert finished', inserted)
        done()
      })
    },
  })
}

/** Takes documents out, after whatever has been asked for them before. */
export function removeEntitiesFromDB(
  entityManager: EntityManager,
  entityType: EntityType,
  ids: string[],
  callback?: Callback,
): void {
  if (!entityManager.databases[entityType]) {
    callback?.()
    return
  }
  entityManager.databaseQueue.add({
    entityType,
    callback,
    run(database, done) {
      log('EM: removeEntitiesFromDB:', entityType, ids)
      database.remove(ids, (error, removed) => {
        if (error) reportFailure(entityType, ids.length, error)
        log('EM: removeEntitiesFromDB.done', entityType, removed)
        if (removed > 0) database.compact()
        done()
      })
    },
  })
}

export function printEntitiesFromDatabase(
  entityManager: EntityManager,
  types: EntityType[],
  callback: Callback,
): void {
  for (const type of types) {
    log('EM: current entities from database:', type, entityManager.databases[type]?.count() ?? 0)
  }
  callback()
}

function reportFailure(type: EntityType, what: string | number | null, error: Error): void {
  logError('EM: error updating entity in DB', type, what, error)
  markDamaged()
}

function forEachType(
  types: EntityType[],
  step: (type: EntityType, done: Callback) => void,
  callback: Callback,
): void {
  if (types.length === 0) {
    callback()
    return
  }
  const done = countdown(types.length, callback)
  for (const type of types) step(type, done)
}
