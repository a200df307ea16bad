import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { hasContentRight } from '../../../ui/base/whiteboardRights'

/** Whether the user may move and stretch what stands on a whiteboard, as its members stand now. */
export function useHasContentRight(board: ProjectBoardModel): boolean {
  const entityManager = useEntityManager()
  return useEntityValue(board, 'change:permissions change:members', () =>
    hasContentRight(board, { entityManager }),
  )
}
