import { useLayoutEffect } from 'react'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import type { PaperModel } from '../../models/maps/PaperModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { isVisitorOf } from '../../ui/rights/documentRights'

/** The map, for those who belong to it. Visitors who come by the address of such a screen are led to the map. */
export function useMembersMap(
  paper: PaperModel | null,
  navigation: ScreenNavigation,
): PaperModel | null {
  const entityManager = useEntityManager()
  const visited = paper && isVisitorOf(paper, entityManager) ? paper.id : null
  // Before anybody reads that there is no such map.
  useLayoutEffect(() => {
    if (visited) navigation.replace(getEntityRoute('Paper', visited))
  }, [visited, navigation])
  return visited ? null : paper
}
