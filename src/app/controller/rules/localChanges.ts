import type { BaseModel } from '../../../entities/BaseModel'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { Controller } from '../Controller'

/*
 * Every client and the server work the consequences of a change out for themselves, so none of them
 * is ever sent.
 */

export function updateLocally(
  { entityManager }: Controller,
  entity: BaseModel,
  builder: PatchBuilder,
): void {
  entityManager?.updateEntity({ entity, patches: builder.getPatches(), sendToServer: false })
}

/** Takes an entity from this device; its collection drops it, and what belongs to it follows. */
export function deleteLocally(controller: Controller, entity: BaseModel): void {
  updateLocally(controller, entity, new PatchBuilder().update('deleted', true))
}
