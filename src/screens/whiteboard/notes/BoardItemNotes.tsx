import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { EntityNotes } from '../../../ui/notes/EntityNotes'
import { hasItemRight, mayEditItem } from '../../../ui/rights/whiteboardRights'

interface BoardItemNotesProps {
  /** The device may lack it. */
  board: ProjectBoardModel | undefined
  boardItem: ProjectBoardItemModel
  navigation: Navigation
}

const RIGHT = 'update/description'

const SHOWN = 'change:tinymceNotes change:userIdEditingTinymceNotes change:description'

export function BoardItemNotes({ board, boardItem, navigation }: BoardItemNotesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(boardItem, SHOWN)
  const surroundings = { entityManager, navigation, t }
  return (
    <EntityNotes
      entity={boardItem}
      hasRight={() => hasItemRight(boardItem, RIGHT, surroundings.entityManager)}
      askForRight={() => mayEditItem(boardItem, RIGHT, surroundings)}
      onWrite={() => board?.updateLocalLastUpdatedValues(entityManager)}
    />
  )
}
