import { logError } from '../app/log'
import type { AnyCollection } from './BaseCollection'
import type { BaseModel, EntityAttributes, ModelOptions } from './BaseModel'
import type { EntityType } from './EntityTypes'

const ADOPT: ModelOptions = { adopt: true }
const STORED: ModelOptions = { adopt: true, isStored: true }

/**
 * Makes models of what a load brings, from a database or on its way to one. They keep the records.
 * One that can't be read costs only itself.
 */
export function buildModels(
  type: EntityType,
  collection: AnyCollection,
  records: EntityAttributes[],
  isStored = false,
): BaseModel[] {
  const models: BaseModel[] = []
  for (const record of records) {
    try {
      const model = collection.build(record, isStored ? STORED : ADOPT)
      model.setPersisted(true)
      model.markStored()
      models.push(model)
    } catch {
      logError('EM: skipping an unreadable entity', type, record._id)
    }
  }
  return models
}
