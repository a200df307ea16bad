import type { BaseModel, EntityAttributes } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { type AnyPatchBuilder, PatchBuilder } from '../entities/PatchBuilder'

/** Sends what a builder holds as one update; `send` false keeps it on this device. */
export function sendEdit(
  entity: BaseModel,
  entityManager: EntityManager,
  builder: AnyPatchBuilder,
  send = true,
): number | undefined {
  if (builder.empty()) return undefined
  return entityManager.updateEntity({ entity, patches: builder.getPatches(), sendToServer: send })
}

/** Adds changes to those that the caller is collecting; without a builder they are sent at once. */
export function edit(
  entity: BaseModel,
  entityManager: EntityManager,
  builder: AnyPatchBuilder | undefined,
  change: (patches: AnyPatchBuilder) => void,
): void {
  const patches = builder ?? new PatchBuilder<EntityAttributes>()
  change(patches)
  if (!builder) sendEdit(entity, entityManager, patches)
}
