import type { BaseModel } from '../../entities/BaseModel'
import { getAttributeName, type Patch } from '../../entities/patchEngine'
import { CASCADING_PROPERTIES } from '../../models/maps/branchCascade'
import type { QueuedMessage } from '../../sync/messages'
import type { Controller } from './Controller'
import { hasUserDeleted } from './loadPlace'

/*
 * What somebody has cut passes for deleted until they paste it. The service takes others' changes of it without
 * applying them, so the clients that made them send them again once it is back.
 */

/** The paste decides where a branch stands, and words that came too late can be copied. */
const SENT_AGAIN: readonly string[] = [
  ...['reactions', 'linkedEntities', 'attachments', 'coverImage', 'sticker', 'importance'],
  ...['textProperties', ...CASCADING_PROPERTIES],
]

/** To be called with a change that the service has taken, of something that has gone. */
export function keepLateChange(controller: Controller, { type, data }: QueuedMessage): void {
  if (type !== 'UPDATE_ENTITY' || data.type !== 'PAPER_ITEM') return
  const { lateChanges } = controller.session
  const id = data.id as string
  // What the user cuts takes their own changes along.
  if (hasUserDeleted(controller, id, data.type)) return
  const patches = (data.patches as Patch[]).filter((patch) =>
    SENT_AGAIN.includes(getAttributeName(patch)),
  )
  if (patches.length > 0) lateChanges.set(id, [...(lateChanges.get(id) ?? []), ...patches])
}

/** To be called with a branch that comes to the user. */
export function sendLateChanges({ session, entityManager }: Controller, entity: BaseModel): void {
  const patches = session.lateChanges.get(entity.id)
  session.lateChanges.delete(entity.id)
  if (patches) entityManager?.updateEntity({ entity, patches })
}
