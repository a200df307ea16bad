import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { BoardReadOnlyMessage } from '../../../ui/documents/BoardReadOnlyMessage'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { mayOnlyRead } from '../../../ui/rights/documentRights'
import { getDocumentTag } from '../../../ui/topbar/getDocumentTag'
import { Loader } from '../../../ui/widgets/Loader'
import { SettingItem } from './SettingItem'
import type { SectionProps } from './sectionProps'
import { WhiteboardMembers } from './WhiteboardMembers'
import { WhiteboardName } from './WhiteboardName'

/** The settings of a whiteboard. Each change counts, and is sent, at once. */
export function WhiteboardSettings({
  navigation,
  params: { whiteboardId },
}: ScreenProps<'WhiteboardSettings'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const board = useOpenDocument({ type: 'PROJECT_BOARD', id: whiteboardId, navigation })
  return (
    <ScreenPage
      title={t('Whiteboard options')}
      bar={{ leftAction: 'BACK', tag: board && getDocumentTag(board, t) }}
      top={
        board &&
        mayOnlyRead(board, entityManager) && <BoardReadOnlyMessage entityType="PROJECT_BOARD" />
      }
    >
      {board ? <Sections board={board} navigation={navigation} /> : <Loader size="small" />}
    </ScreenPage>
  )
}

const Sections = (section: SectionProps) => (
  <>
    <WhiteboardName {...section} />
    <Divider />
    <WhiteboardMembers {...section} />
    <Divider />
    <SettingItem {...section} type="archive" />
    <Divider />
    <SettingItem {...section} type="delete" />
  </>
)
