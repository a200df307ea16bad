import type { ApiResponse } from '../../api/types'
import type { BaseModel } from '../../entities/BaseModel'
import { isDeletedByUser } from '../../entities/pendingChanges'
import { i18n } from '../../i18n/i18n'
import { findLeftTexts, forgetLeftTexts, offerLeftTexts } from '../../models/leftTexts'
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
export function onRemoveEntity(controller: Controller, entity: BaseModel): void {
  const { session, entityManager } = controller
  session.absences.delete(entity.id)
  const noteOwnDeletion = () => {
    if (!entityManager || !isDeletedByUser(entityManager, entity)) return
    // Whoever deletes something themself knows what goes. The app may end before the service hears of it.
    const userId = entityManager.user?.id ?? ''
    forgetLeftTexts(userId, findLeftTexts(userId).get(entity.id) ?? [])
    // What was cut keeps its texts until it leaves the clipboard.
    session.absences.set(entity.id, 'deletedByUser')
  }
  // The message that tells of it comes after this event.
  void Promise.resolve().then(inSession(controller, noteOwnDeletion))
  lookForLostTexts(controller)
}

export function lookForLostTexts(controller: Controller, delay = PAUSE): void {
  const { session } = controller
  if (session.isTextSearchDue) return
  session.isTextSearchDue = true
  const look = async () => {
    // The service may let the one before it wait. What has gone since then may have had its turn there.
    await session.textSearch
    session.isTextSearchDue = false
    // The end of a load looks again.
    if (!session.isLoading) session.textSearch = offerLostTexts(controller)
  }
  runLater(controller, () => void look(), delay)
}

async function offerLostTexts(controller: Controller): Promise<void> {
  const { session } = controller
  const userId = controller.getUser()?.id
  if (!userId) return
  const lost: string[] = []
  let isComplete = true
  for (const [id, places] of findLeftTexts(userId)) {
    if (!mayBeGone(controller, id)) continue
    const answer = await findOut(controller, id)
    if (session.isLoading) return
    if (answer === 'unanswered') {
      isComplete = false
      // Without the service, the others would wait in vain as well.
      if (!controller.isOnline) break
    } else if (answer === 'there') session.absences.set(id, 'heldElsewhere')
    // It may have come back meanwhile.
    else if (isHeld(controller, id)) continue
    else if (session.absences.get(id) === 'deletedByUser') forgetLeftTexts(userId, places)
    else lost.push(...places)
  }
  if (!isComplete) lookForLostTexts(controller, RETRY_DELAY)
  const title = i18n.t('You were writing this somewhere that’s no longer available')
  if (lost.length > 0) offerLeftTexts(userId, lost, title)
}

const isHeld = ({ entityManager }: Controller, id: string): boolean =>
  TYPES.some((type) => entityManager?.getCollection(type).get(id) !== undefined)

const mayBeGone = (controller: Controller, id: string): boolean =>
  !isHeld(controller, id) &&
  !isPending(controller, id) &&
  controller.session.absences.get(id) !== 'heldElsewhere'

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
