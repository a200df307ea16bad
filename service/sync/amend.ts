import { isEqual } from '../../src/basics/isEqual'
import type { EntityAttributes } from '../../src/entities/BaseModel'
import type { EntityType } from '../../src/entities/EntityTypes'
import { PatchBuilder } from '../../src/entities/PatchBuilder'
import { getReaders } from '../access/readers'
import { getPermissions } from '../access/views'
import type { Context } from '../context'
import type { EntityRecord } from '../entities/records'
import { updateEntity } from './changes'
import { service } from './publish'
import { publishPatches } from './publishEntity'

/** The service's own change of an entity: sets those of the values that differ. */
export function amend(
  context: Context,
  type: EntityType,
  id: string,
  values: Record<string, unknown>,
  author = service(),
): void {
  const record = context.store.get(type, id) as EntityRecord
  const builder = new PatchBuilder<EntityAttributes>()
  for (const [name, value] of Object.entries(values)) {
    if (!isEqual(record[name] ?? null, value)) builder.update(name, value)
  }
  if (!builder.empty()) updateEntity(context, type, id, builder.getPatches(), author)
}

/** Sends every reader, or those concerned, their present rights in the entity, as its next version. */
export function sendPermissions(
  context: Context,
  type: EntityType,
  id: string,
  concerned?: ReadonlySet<string>,
): void {
  const { store } = context
  const held = store.get(type, id) as EntityRecord
  const record = { ...held, version: held.version + 1 }
  store.put(type, record as never)
  const author = service()
  for (const readerId of getReaders(store, type, record as never)) {
    const isConcerned = !concerned || concerned.has(readerId)
    const permissions = isConcerned && getPermissions(store, type, record, readerId)
    const patches = permissions
      ? new PatchBuilder<EntityAttributes>().update('permissions', permissions).getPatches()
      : []
    publishPatches(context, type, record, patches, [readerId], author)
  }
}
