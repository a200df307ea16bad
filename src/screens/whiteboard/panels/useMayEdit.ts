import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { mayEditContent } from '../../../ui/rights/whiteboardRights'
import { useWhiteboardContext } from '../canvas/WhiteboardContext'

/**
 * Asked before something on the whiteboard is made, changed or deleted: true when the user may do it, else
 * an alert says that they may not.
 */
export function useMayEdit(): () => boolean {
  const { board } = useWhiteboardContext()
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return () => mayEditContent(board, { entityManager, t })
}
