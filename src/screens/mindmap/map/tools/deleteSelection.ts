import type { EntityManager } from '../../../../entities/EntityManager'
import type { Translate } from '../../../../i18n/lookup'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { mayDeleteBelow } from '../../../../ui/rights/branchRights'
import { askFirst } from '../../../../ui/widgets/askFirst'
import { findSelectedBranches } from './selectedItems'

interface Deletion {
  paper: PaperModel
  entityManager: EntityManager
  t: Translate
  mayDelete: () => boolean
  onDelete: () => void
}

/** Asks first. Only branches go; the service takes along what hangs on them. */
export function deleteSelection(ids: readonly string[], deletion: Deletion): void {
  const { paper, entityManager, t, mayDelete, onDelete } = deletion
  const findBranches = () =>
    findSelectedBranches(ids, paper, entityManager).filter((item) => item.isNode())
  const remove = () => {
    const branches = findBranches()
    for (const branch of branches) branch.updateProperty(entityManager, 'deleted', true)
    if (branches.length > 0) paper.updateLocalLastUpdatedValues(entityManager)
    onDelete()
  }
  askFirst({
    entityManager,
    t,
    entity: paper,
    isAllowed: () => mayDelete() && mayDeleteBelow(findBranches(), { entityManager, t }),
    title: t('Delete Branches?'),
    message: t('Are you sure you want to delete this branch?', { count: ids.length }),
    onConfirm: remove,
  })
}
