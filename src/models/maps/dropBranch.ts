import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { Permissions } from '../../entities/Permissions'
import { dropBetween } from '../dropBetween'
import type { PlacedItem } from '../tasks/order/listPlacement'
import type { PaperItemAttributes } from './branchAttributes'
import type { PaperItemModel } from './PaperItemModel'

/**
 * Puts a branch among its siblings, which make room where they have to. They are given in the order that
 * they will have, the lowest place first and the branch among them.
 */
export function dropBranch(
  siblings: readonly PaperItemModel[],
  branch: PaperItemModel,
  entityManager: EntityManager,
  drop: (batchId: string) => void,
): void {
  const at = siblings.indexOf(branch)
  const paper = branch.getPaper(entityManager)
  const userId = entityManager.user?.id ?? ''
  const find = (id: string) => siblings.find((each) => each.id === id) as PaperItemModel
  const list = {
    items: siblings.map((each) => ({ id: each.id, listPosition: each.getListPosition() ?? 0 })),
    neighbours: {
      previousItemId: siblings[at - 1]?.id,
      nextItemId: siblings[at + 1]?.id,
      ignoreItemId: branch.id,
    },
    mayShift: (id: string) =>
      Permissions.hasPaperItemPermission('paperItem/update/listPosition', find(id), paper, userId),
    shift: ({ id, listPosition }: PlacedItem, batchId: string) => {
      const patches = new PatchBuilder<PaperItemAttributes>().update('listPosition', listPosition)
      entityManager.updateEntity({ entity: find(id), patches: patches.getPatches(), batchId })
    },
  }
  dropBetween(list, entityManager, (_, batchId) => drop(batchId))
}
