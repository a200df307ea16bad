import { Store } from '../basics/disk/store'
import type { AnyCollection, BaseCollection } from './BaseCollection'
import type { BaseModel, EntityAttributes } from './BaseModel'
import type { EntityManager } from './EntityManager'
import type { EntityType } from './EntityTypes'
import { mendAttributes } from './readAttributes'

/**
 * What comes is read by the kinds of its attributes, what is on disk was read when it came. One more
 * here makes every device read what it holds once again: for kinds that refuse what they took before.
 */
const KINDS_VERSION = 1

const STORE_KEY = 'kindsVersion'

/** Whether the records on disk come from a build with other kinds. */
export function askForOlderRecords(callback: (isOlder: boolean) => void): void {
  Store.get<number>(STORE_KEY, (version) => callback(version !== KINDS_VERSION))
}

export function mendStoredRecords(
  entityManager: EntityManager,
  type: EntityType,
  records: EntityAttributes[],
): void {
  const collection = entityManager.collections[type] as AnyCollection
  const { fields } = (collection.constructor as typeof BaseCollection).model as typeof BaseModel
  const mended = records.filter((record) => mendAttributes(fields, record))
  if (mended.length > 0) entityManager.updateEntitiesInDB(type, mended, { updateExisting: true })
}

/** Collections are built when somebody asks for them; here that is now. */
export function finishMending({ collections }: EntityManager): void {
  for (const collection of Object.values(collections)) collection.at(0)
  noteReadRecords()
}

/** Also after a load of all data, which reads them as they come. */
export function noteReadRecords(): void {
  Store.change<number>(STORE_KEY, (version) =>
    version === KINDS_VERSION ? undefined : KINDS_VERSION,
  )
}
