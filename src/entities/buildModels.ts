import { logError } from '../log'
import type { AnyCollection } from './BaseCollection'
import type { BaseModel, EntityAttributes, ModelOptions } from './BaseModel'
import type { EntityType } from './EntityTypes'

const ADOPT: ModelOptions = { adopt: true }
const STORED: ModelOptions = { adopt: true, isStored: true }

/** By their records, the models that were made before anybody needs them. */
const prepared = new WeakMap<EntityAttributes, BaseModel>()

/**
 * Makes models of what a load brings, from a database or on its way to one. They keep the records.
 * One that can't be read costs only itself.
 */
export function buildModels(
  type: EntityType,
  collection: AnyCollection,
  records: readonly EntityAttributes[],
  isStored = false,
): BaseModel[] {
  const models: BaseModel[] = []
  for (const record of records) {
    const model = prepared.get(record) ?? buildModel(type, collection, record, isStored)
    if (model) models.push(model)
  }
  return models
}

function buildModel(
  type: EntityType,
  collection: AnyCollection,
  record: EntityAttributes,
  isStored: boolean,
): BaseModel | null {
  try {
    const model = collection.build(record, isStored ? STORED : ADOPT)
    model.setPersisted(true)
    model.markStored()
    return model
  } catch {
    logError('EM: skipping an unreadable entity', type, record._id)
    return null
  }
}

/** Makes the model that `buildModels` will give for this record. */
export function prepareModel(
  type: EntityType,
  collection: AnyCollection,
  record: EntityAttributes,
): void {
  const model = buildModel(type, collection, record, false)
  if (model) prepared.set(record, model)
}
