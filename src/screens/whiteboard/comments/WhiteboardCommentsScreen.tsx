import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { MissingPlace } from '../../../ui/page/MissingPlace'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { useWhiteboardItem } from '../useWhiteboardItem'
import { BoardItemComments } from './BoardItemComments'

/** What is said about something on a whiteboard. Another item begins another screen. */
export const WhiteboardCommentsScreen = (props: ScreenProps<'WhiteboardComments'>) => (
  <CommentsPage key={props.params.itemId} {...props} />
)

function CommentsPage({ navigation, params }: ScreenProps<'WhiteboardComments'>) {
  const { t } = useTranslation()
  const { item, board, load } = useWhiteboardItem(params.itemId, navigation)
  if (!item || !board) return <MissingPlace {...load} />
  return (
    <ScreenPage title={t('Comments')} width="window" bar={{ leftAction: 'BACK' }}>
      <BoardItemComments board={board} boardItem={item} navigation={navigation} />
    </ScreenPage>
  )
}
