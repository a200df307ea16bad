import { useCallback, useEffect, useState } from 'react'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../entities/EntityManager'
import { i18n } from '../../../i18n/i18n'
import { getPath } from '../../../models/maps/branchTree'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useEntity } from '../../../ui/base/useEntity'
import { useEntityListener } from '../../../ui/base/useEntityListener'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { showSnackbar } from '../../../ui/kit/messages/snackbar'
import { getNavigation, type ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { isVisitorOf } from '../../../ui/rights/documentRights'

/** Each way to the map may lead to a branch, also while it is open. */
export function useActiveBranch(id: string | undefined, navigation: ScreenNavigation) {
  const entityManager = useEntityManager()
  const [chosenId, setActiveId] = useState<string | null>(null)
  // It may go while it is active, and is chosen before it is there.
  const active = useEntity('PAPER_ITEM', chosenId)
  const activeId = active?.id ?? null
  const onMove = useCallback(
    (branch: PaperItemModel) => {
      // Two that hang on each other for a moment are in the map again soon.
      if (branch.getParentId() || !active) return
      // What it hangs on takes it along.
      if (getPath(active, entityManager)[0] === branch) tellOfIdeaBank(branch, entityManager)
    },
    [active, entityManager],
  )
  useEntityListener(entityManager.getCollection('PAPER_ITEM'), 'change:parentId', onMove)
  const [target, setTarget] = useState<{ id: string } | null>(null)
  const show = useCallback((next: string): void => {
    setActiveId(next)
    setTarget({ id: next })
  }, [])
  useEffect(() => {
    if (id === undefined) return
    // The next way only adds to what stands there.
    navigation.setParams({ paperItemId: undefined })
    show(id)
  }, [id, navigation, show])
  useEffect(() => {
    if (activeId && activeId === target?.id) unfoldAbove(activeId, entityManager)
  }, [activeId, target, entityManager])
  return { activeId, setActiveId, target, show }
}

/** Whoever has just hung a branch on one that somebody else deletes only sees it vanish. */
function tellOfIdeaBank(branch: PaperItemModel, entityManager: EntityManager): void {
  const { t } = i18n
  const paperId = branch.getPaperId()
  const paper = entityManager.getCollection('PAPER').get(paperId)
  const open = () => getNavigation()?.navigate(getEntityRoute('PaperIdeaBank', paperId))
  // Its visitors have no Idea Bank.
  const mayOpen = paper && !isVisitorOf(paper, entityManager)
  showSnackbar({
    text: t('This branch is in the Idea Bank now.'),
    ...(mayOpen && { action: { label: t('VIEW'), onPress: open } }),
  })
}

/** Shows a branch to this user, and leaves the map to the others as it is. */
function unfoldAbove(id: string, entityManager: EntityManager): void {
  const item = entityManager.getCollection('PAPER_ITEM').get(id)
  const above = item ? getPath(item, entityManager).slice(0, -1) : []
  for (const each of above) {
    if (each.isCollapsed()) each.updateLocal(entityManager, 'collapsed', false)
  }
}
