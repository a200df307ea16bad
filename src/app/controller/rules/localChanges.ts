import type { BaseModel, EntityAttributes } from '../../../entities/BaseModel'
import { type AnyPatchBuilder, PatchBuilder } from '../../../entities/PatchBuilder'
import type { Controller } from '../Controller'
import { isPending, markUnsettled } from '../settling'

/*
 * Every client and the server work the consequences of a change out for themselves, so none of them
 * is ever sent. The server may do so before it knows of the user's pending changes, and come to another
 * result: an entity that has some, or whose board has, counts as unsettled, with all that follows from
 * its change.
 */
let isUnsure = false

export function updateLocally(
  controller: Controller,
  entity: BaseModel,
  builder: AnyPatchBuilder,
): void {
  const { _id, projectId } = entity.attributes
  const wasUnsure = isUnsure
  isUnsure ||= isPending(controller, _id) || isPending(controller, projectId as string)
  if (isUnsure) markUnsettled(controller, entity)
  const patches = builder.getPatches()
  try {
    controller.entityManager?.updateEntity({ entity, patches, sendToServer: false })
  } finally {
    isUnsure = wasUnsure
  }
}

/** Takes an entity from this device; its collection drops it, and what belongs to it follows. */
export function deleteLocally(controller: Controller, entity: BaseModel): void {
  updateLocally(controller, entity, new PatchBuilder<EntityAttributes>().update('deleted', true))
}
