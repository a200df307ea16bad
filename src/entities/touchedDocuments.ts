import type { DocumentModel } from '../models/documents/DocumentModel'
import type { BaseModel } from './BaseModel'
import type { EntityManager } from './EntityManager'

export type TouchedDocument = Pick<DocumentModel, 'updateLocalLastUpdatedValues'>

/** Notes on this device what the service notes of each change that the user sends: who was last at work, and when. */
export function markTouchedDocuments(
  entityManager: EntityManager,
  changed: readonly BaseModel[],
): void {
  const documents = new Set(changed.map((entity) => entity.findTouchedDocument(entityManager)))
  for (const document of documents) document?.updateLocalLastUpdatedValues(entityManager)
}
