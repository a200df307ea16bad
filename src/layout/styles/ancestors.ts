import type { EntityManager } from '../../entities/EntityManager'
import { treeChanges } from '../../models/canvas/treeChanges'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'

type Known = { version: number; steps: number; ancestor: PaperItemModel }

/** Maps are styled from the top down, so that an item's parent has mostly been asked for before it. */
const latest = new WeakMap<PaperItemModel, Known>()

/** So many steps up from the item, or the top-most one. */
export function getAncestor(
  item: PaperItemModel,
  steps: number,
  entityManager: EntityManager,
): PaperItemModel {
  const { version } = treeChanges
  let ancestor = item
  for (let rest = steps; rest > 0; rest--) {
    const known = latest.get(ancestor)
    if (known?.version === version && known.steps === rest) {
      ancestor = known.ancestor
      break
    }
    ancestor = ancestor.getParent(entityManager) ?? ancestor
  }
  latest.set(item, { version, steps, ancestor })
  return ancestor
}
