import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectBoardItemModel } from '../../models/whiteboards/ProjectBoardItemModel'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { EntityNotes } from '../../ui/notes/EntityNotes'
import { MissingPlace } from '../../ui/page/MissingPlace'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { hasItemRight, mayEditItem } from '../../ui/rights/whiteboardRights'
import { useWhiteboardItem } from './useWhiteboardItem'

/** The notes of something on a whiteboard. Another item begins another screen. */
export const WhiteboardNotesScreen = (props: ScreenProps<'WhiteboardNotes'>) => (
  <NotesPage key={props.params.itemId} {...props} />
)

function NotesPage({ navigation, params }: ScreenProps<'WhiteboardNotes'>) {
  const { t } = useTranslation()
  const { item, load } = useWhiteboardItem(params.itemId, navigation)
  if (!item) return <MissingPlace {...load} />
  return (
    <ScreenPage title={t('Notes')} width="window" bar={{ leftAction: 'BACK' }} isFlat>
      <BoardItemNotes boardItem={item} navigation={navigation} />
    </ScreenPage>
  )
}

interface BoardItemNotesProps {
  boardItem: ProjectBoardItemModel
  navigation: Navigation
}

const RIGHT = 'update/description'

const SHOWN = 'change:tinymceNotes change:userIdEditingTinymceNotes change:description'

function BoardItemNotes({ boardItem, navigation }: BoardItemNotesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(boardItem, SHOWN)
  const surroundings = { entityManager, navigation, t }
  return (
    <EntityNotes
      entity={boardItem}
      hasRight={() => hasItemRight(boardItem, RIGHT, entityManager)}
      askForRight={() => mayEditItem(boardItem, RIGHT, surroundings)}
    />
  )
}
