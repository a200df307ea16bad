import type { EntityManager } from '../../../entities/EntityManager'
import { FreePlaces } from '../../../layout/engine/FreePlaces'
import { calculateRichTextForPaperItemBasedOnDepth } from '../../../layout/styles/DepthRichText'
import { getTopmostParent } from '../../../models/ancestry'
import { getLastPosition, placeBelow } from '../../../models/maps/branchPlacement'
import { needsBox } from '../../../models/maps/organicThemes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { saveText } from '../../../models/twoWriters/saveText'
import type { DraftContent } from '../../../text/richText/types'
import { hasBranchRight } from '../../../ui/rights/branchRights'
import { readTitle } from '../styles/branchStyleChanges'
import { findIdeas } from './ideaBank'

/** What ideas can hang on, by their words: the central idea and the branches that are on the map. */
export function listParents(
  paperId: string,
  searchTerm: string,
  entityManager: EntityManager,
): readonly PaperItemModel[] {
  const term = searchTerm.trim().toLowerCase()
  const items = entityManager.getCollection('PAPER_ITEM')
  // What hangs on an idea has no place either, and can't hold that idea.
  const isOnMap = (item: PaperItemModel) => getTopmostParent(items, item).isMainIdea()
  return items
    .filterOutOrphansForPaperId(paperId)
    .sortBy((item) => item.getText())
    .filter((item) => item.getText().toLowerCase().includes(term) && isOnMap(item))
}

/** Puts ideas onto the map, beside the item that they are to hang on. */
export function moveIdeas(
  ids: readonly string[],
  parent: PaperItemModel,
  { paper, entityManager }: { paper: PaperModel; entityManager: EntityManager },
): void {
  const depth = parent.calculateDepth(entityManager) + 1
  const items = entityManager.getCollection('PAPER_ITEM')
  const places = new FreePlaces(paper, entityManager)
  for (const idea of findIdeas(ids, paper, entityManager)) {
    // Ideas without a place have no look either, by which they could be told to have a box.
    const isBox = paper.isOrganicTheme() && needsBox(idea.getText())
    // Ideas don't have the font of their place yet. Without it they differ from all around them.
    const options = { entityManager, paper, paperItem: idea, depth }
    const richText = calculateRichTextForPaperItemBasedOnDepth(options)
    const written = items.build({ ...idea.attributes, richText })
    const branches = [written, ...idea.getDescendantModels(entityManager)]
    const place = placeBelow(parent, { paper, entityManager, isBox })
    idea.setPosition(entityManager, places.find(branches, parent, place))
    const patches = idea.beginEdit()
    if (hasBranchRight(idea, 'update/listPosition', entityManager)) {
      // Layouts go by it: without one, an idea counts as the first, and covers the branch that it is below.
      const siblings = parent.getChildModels(entityManager).models
      patches.update('listPosition', getLastPosition(siblings, idea, parent))
    }
    idea.setParentId(entityManager, parent.id, patches)
    idea.endEdit(entityManager, patches)
    if (!hasBranchRight(idea, 'update/text', entityManager)) continue
    // The font comes with the words, and somebody may be changing those.
    const font = { begun: readTitle(idea), mine: richText as DraftContent }
    saveText(idea, 'richText', font, entityManager)
  }
}
