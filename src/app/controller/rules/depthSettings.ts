import type { EntityAttributes } from '../../../entities/BaseModel'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { calculateRichTextsForPaperItemAndDescendantsBasedOnDepth } from '../../../layout/styles/DepthRichText'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { Controller } from '../Controller'
import { isOwnChange } from './localChanges'

/** Gives every branch of a mind map the font that the map now wants at the branch's depth. */
export function onChangePaperDepthSettings(controller: Controller, paper: PaperModel): void {
  const { entityManager } = controller
  const paperItems = entityManager?.getCollection('PAPER_ITEM')
  const paperItem = paperItems?.filterByPaperIdAndType(paper.id, 'mainidea').first()
  if (!entityManager || !paperItems || !paperItem) return
  const options = { entityManager, paperItem, paper, startDepth: 0 }
  const richTexts = calculateRichTextsForPaperItemAndDescendantsBasedOnDepth(options)
  const branches = paperItems.filterByIds(Object.keys(richTexts))
  if (branches.length === 0) return
  const batchId = entityManager.beginBatch()
  for (const entity of branches) {
    const patches = new PatchBuilder<EntityAttributes>()
      .update('richText', richTexts[entity.id])
      .getPatches()
    entityManager.updateEntity({ entity, patches, sendToServer: false, batchId })
  }
  entityManager.commitBatch({ batchId })
  if (isOwnChange(controller, paper)) paper.updateLocalLastUpdatedValues(entityManager)
}
