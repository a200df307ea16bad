import { ServerTime } from '../../../api/serverTime'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { maybeAddPublicDocument } from '../../../models/documents/userDocuments'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { UserAttributes } from '../../../models/people/UserModel'

/** Puts the map among those that the user opened last. Templates have no place there. */
export function noteOpening(entityManager: EntityManager, paper: PaperModel): void {
  const { user } = entityManager
  if (!user || !paper.isTypeNormal()) return
  const patchBuilder = new PatchBuilder<UserAttributes>().updateByKey(
    'paperSettings2',
    paper.id,
    'lastOpenedAt',
    ServerTime.timestamp(),
  )
  maybeAddPublicDocument(user, { patchBuilder, entity: paper })
  entityManager.updateEntity({ entity: user, patches: patchBuilder.getPatches() })
}
