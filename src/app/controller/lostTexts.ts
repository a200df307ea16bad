import type { ApiResponse } from '../../api/types'
import type { BaseModel } from '../../entities/BaseModel'
import { i18n } from '../../i18n/i18n'
import { findLeftTexts, offerLeftTexts } from '../../models/leftTexts'
import type { Controller } from './Controller'
import { isGone } from './isGone'
import { isUnanswered } from './isUnanswered'
import { inSession, runLater } from './session'
import { isPending } from './settling'

/*
 * What somebody has typed on something that goes while they are elsewhere stands nowhere else: it can be copied.
 * Only the service knows what has gone, as a device lacks much that is still there.
 */

/** An open screen comes first, and a load brings back most of what it takes away. */
const PAUSE = 2000

const RETRY_DELAY = 30_000

/** What people type on. */
const TYPES = [
  'TASK',
  'PAPER_ITEM',
  'PROJECT_BOARD_ITEM',
  'DISCUSSION',
  'DISCUSSION_MESSAGE',
  'PAPER',
] as const

/** Something has left the device. */
export function onRemoveEntity(controller: Controller, { id }: BaseModel): void {
  controller.session.heldElsewhere.delete(id)
  lookForLostTexts(controller)
}

export function lookForLostTexts(controller: Controller, delay = PAUSE): void {
  const { session } = controller
  if (session.isLookingForTexts) return
  session.isLookingForTexts = true
  const look = () => {
    session.isLookingForTexts = false
    // Its end looks again.
    if (!session.isLoading) void offerLostTexts(controller)
  }
  runLater(controller, look, delay)
}

async function offerLostTexts(controller: Controller): Promise<void> {
  const { session } = controller
  const userId = controller.getUser()?.id
  if (!userId) return
  const lost: string[] = []
  for (const [id, places] of findLeftTexts(userId)) {
    if (isHeld(controller, id) || isPending(controller, id) || session.heldElsewhere.has(id))
      continue
    const answer = await findOut(controller, id)
    if (answer === 'unanswered') {
      lookForLostTexts(controller, RETRY_DELAY)
      break
    }
    if (answer === 'there') session.heldElsewhere.add(id)
    // It may have come back meanwhile.
    else if (!isHeld(controller, id)) lost.push(...places)
  }
  const title = i18n.t('You were writing this somewhere that’s no longer available')
  if (lost.length > 0) offerLeftTexts(userId, lost, title)
}

const isHeld = ({ entityManager }: Controller, id: string): boolean =>
  TYPES.some((type) => entityManager?.getCollection(type).get(id) !== undefined)

/** No place tells the type of its entity. */
async function findOut(
  controller: Controller,
  entityId: string,
): Promise<'there' | 'gone' | 'unanswered'> {
  for (const entityType of TYPES) {
    const options = { entityType, entityId, skipDefaultErrorHandling: true }
    const response = await new Promise<ApiResponse>((done) =>
      controller.service.api().getEntity(options, inSession(controller, done)),
    )
    if (isUnanswered(response)) return 'unanswered'
    const found = controller.entityManager?.findInPayload(response.body, entityType, entityId)
    if (!isGone(response) && !found?.deleted) return 'there'
  }
  return 'gone'
}
