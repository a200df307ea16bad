import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { hasContentRight } from '../../../ui/rights/whiteboardRights'
import { useWhiteboardContext } from './WhiteboardContext'

/** Whether the user may move and stretch what stands on the whiteboard, as its members stand now. */
export function useHasContentRight(): boolean {
  const { board } = useWhiteboardContext()
  const entityManager = useEntityManager()
  return useEntityValue(board, 'change:permissions change:members', () =>
    hasContentRight(board, entityManager),
  )
}
