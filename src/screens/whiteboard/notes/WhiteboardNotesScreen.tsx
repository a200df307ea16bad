import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { useWhiteboardItem } from '../useWhiteboardItem'
import { BoardItemNotes } from './BoardItemNotes'

/** The notes of something on a whiteboard. Another item begins another screen. */
export const WhiteboardNotesScreen = (props: ScreenProps<'WhiteboardNotes'>) => (
  <NotesPage key={props.params.itemId} {...props} />
)

function NotesPage({ navigation, params }: ScreenProps<'WhiteboardNotes'>) {
  const { t } = useTranslation()
  const { item, board, load } = useWhiteboardItem(params.itemId, navigation)
  if (!item) return <MissingPlace {...load} />
  return (
    <ScreenPage title={t('Notes')} width="window" bar={{ leftAction: 'BACK' }} isFlat>
      <BoardItemNotes board={board} boardItem={item} navigation={navigation} />
    </ScreenPage>
  )
}
