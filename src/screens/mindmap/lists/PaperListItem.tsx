import type { GestureResponderEvent } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { DocumentRow } from '../../../ui/documents/lists/DocumentRow'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import { useLinkedBoard } from '../../../ui/documents/useLinkedBoard'
import { Button } from '../../../ui/kit/Button'
import { getNavigation } from '../../../ui/kit/screen/navigation'

interface PaperListItemProps {
  paper: PaperModel
  /** The view that lists it. */
  paperType: DocumentView
  onPress: (paperId: string) => void
  /** Lifts the row by its handle. */
  onLongPress: (event: GestureResponderEvent) => void
  dragDisabled?: boolean
}

/** A mind map in the list of them. */
export function PaperListItem({
  paper,
  paperType,
  onPress,
  onLongPress,
  dragDisabled = false,
}: PaperListItemProps) {
  const { t } = useTranslation()
  useForceRender(paper, 'change:members change:type')
  const { linkedBoard, isMember } = useLinkedBoard(paper)
  return (
    <DocumentRow
      document={paper}
      view={paperType}
      onOpen={() => requestAnimationFrame(() => onPress(paper.id))}
      openLabel={linkedBoard && t('Open mind map')}
      actions={
        linkedBoard &&
        isMember && <Button label={t('Open Tasks')} onPress={() => openTasks(linkedBoard.id)} />
      }
      settings={paper.isOfService() ? undefined : getEntityRoute('PaperSettings', paper.id)}
      onDrag={dragDisabled ? undefined : onLongPress}
    />
  )
}

const openTasks = (boardId: string) =>
  requestAnimationFrame(() => getNavigation()?.navigate(getEntityRoute('Project', boardId)))
