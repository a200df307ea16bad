import type { BaseModel } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'

/** Sends what a builder holds as one update; `send` false keeps it on this device. */
export function sendEdit(
  entity: BaseModel,
  em: EntityManager,
  builder: PatchBuilder,
  send = true,
): number | undefined {
  if (builder.empty()) return undefined
  return em.updateEntity({ entity, patches: builder.getPatches(), sendToServer: send })
}

/** Adds changes to those that the caller is collecting; without a builder they are sent at once. */
export function edit(
  entity: BaseModel,
  em: EntityManager,
  builder: PatchBuilder | undefined,
  change: (patches: PatchBuilder) => void,
): void {
  const patches = builder ?? new PatchBuilder()
  change(patches)
  if (!builder) sendEdit(entity, em, patches)
}
