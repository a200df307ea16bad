import type { EntityManager } from '../entities/EntityManager'
import type { PaperModel } from '../models/maps/PaperModel'
import { newId } from '../platform/random'
import type { ProcessedCallback } from '../sync/messages'
import { calculateRichTextForPaperItemBasedOnDepth } from './styles/DepthRichText'

/** What a mind map begins with. Without it, there is nothing to open. */
export function addCentralIdea(paper: PaperModel, entityManager: EntityManager): void {
  const attributes = {
    _id: newId(),
    type: 'mainidea' as const,
    paperId: paper.id,
    createdBy: entityManager.user?.id,
    relative: { x: 500, y: 500 },
    width: 130,
    height: 80,
    text: paper.get('name'),
    nodeHeight: 'medium-h',
    nodeWidth: 'medium-w',
  }
  const paperItem = entityManager.getCollection('PAPER_ITEM').build({ ...attributes })
  const richText = calculateRichTextForPaperItemBasedOnDepth({
    entityManager,
    paperItem,
    paper,
    depth: 0,
  })
  entityManager.addEntity({
    entityType: 'PAPER_ITEM',
    attributes: { ...attributes, richText },
    populateCreatedByObject: true,
  })
}

/**
 * Ends the import of a template into a new map. One that the service has refused, since the template is
 * gone by now, leaves a blank map.
 */
export const endImport =
  (
    { id }: { id: string },
    end: ProcessedCallback,
    entityManager: EntityManager,
  ): ProcessedCallback =>
  (status) => {
    const paper = entityManager.getCollection('PAPER').get(id)
    const isRefused = status !== undefined && status !== 200
    if (paper && isRefused && !entityManager.getCollection('PAPER_ITEM').getMainIdea(id)) {
      addCentralIdea(paper, entityManager)
    }
    end(status)
  }
