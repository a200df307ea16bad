import type { BaseModel, EntityAttributes } from '../../../entities/BaseModel'
import { type AnyPatchBuilder, PatchBuilder } from '../../../entities/PatchBuilder'
import type { Controller } from '../Controller'
import { isPending, markUnsettled } from '../settling'

/*
 * Every client and the server work the consequences of a change out for themselves, so none of them
 * is ever sent. The server may do so before it knows of the user's pending changes, and come to another
 * result: an entity that has some, or whose board has, counts as unsettled, with all that follows from
 * its change. So does what follows from a change that is itself still on its way, where the server may
 * find other entities to change by then: the rule that begins says so with `isEstimate`.
 */
let isUnsure: boolean | null = null

/** Whether the change that a rule follows was made here: what comes from the server has a new version. */
export const isOwnChange = ({ isCorrecting }: Controller, entity: BaseModel): boolean =>
  !isCorrecting && entity.previous('version') === entity.getVersion()

export function updateLocally(
  controller: Controller,
  entity: BaseModel,
  builder: AnyPatchBuilder,
  isEstimate = false,
): void {
  const { _id, projectId } = entity.attributes
  const wasUnsure = isUnsure
  isUnsure ??= isEstimate
  isUnsure ||= isPending(controller, _id) || isPending(controller, projectId as string)
  // It may come to the server too late to be changed there.
  isUnsure ||= controller.outboundMessageManager?.isNew(_id) === true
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
