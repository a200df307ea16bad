import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { maybeAddPublicDocument, noteOpening } from '../../../models/documents/userDocuments'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { UserAttributes } from '../../../models/people/userAttributes'

/** Templates have no place among the maps that the user opened last. */
export function noteMapOpening(paper: PaperModel, entityManager: EntityManager): void {
  const { user } = entityManager
  if (!user || !paper.isTypeNormal()) return
  const patchBuilder = new PatchBuilder<UserAttributes>()
  maybeAddPublicDocument(user, { patchBuilder, entity: paper })
  noteOpening(entityManager, 'paperSettings2', paper.id, patchBuilder)
}
