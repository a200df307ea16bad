import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { saveText } from '../../../models/twoWriters/saveText'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { offerText } from '../../../models/words/offerText'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { BoardReadOnlyMessage } from '../../../ui/documents/BoardReadOnlyMessage'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { useTypedText } from '../../../ui/fields/useTypedText'
import { Divider } from '../../../ui/kit/Divider'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { mayOnlyRead } from '../../../ui/rights/documentRights'
import type { Surroundings } from '../../../ui/rights/taskRights'
import { hasContentRight, mayEditContent } from '../../../ui/rights/whiteboardRights'
import { getDocumentTag } from '../../../ui/topbar/getDocumentTag'
import { Loader } from '../../../ui/widgets/Loader'
import { WhiteboardFields } from '../WhiteboardFields'
import { SettingItem } from './SettingItem'
import type { SectionProps } from './sectionProps'
import { WhiteboardMembers } from './WhiteboardMembers'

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

function WhiteboardName({ board, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const mayEdit = hasContentRight(board, entityManager)
  const name = useWhiteboardText(board, 'name', surroundings)
  const description = useWhiteboardText(board, 'description', surroundings)
  return (
    <View style={styles.section}>
      <WhiteboardFields
        name={{ ...name, placeholder: t('e.g. My whiteboard'), editable: mayEdit }}
        description={{ ...description, editable: mayEdit }}
      />
      {!mayEdit && (
        <Touchable
          label={t('Whiteboard name')}
          onPress={() => mayEditContent(board, surroundings)}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  )
}

/** A field with the name or the description of a whiteboard. What others add to a description meanwhile stays. */
function useWhiteboardText(
  board: ProjectBoardModel,
  attribute: 'name' | 'description',
  surroundings: Surroundings,
) {
  const { entityManager } = surroundings
  const stored = board.get(attribute) ?? ''
  /** What stood there when the user began to type, or saved last. */
  const begun = useRef(stored)
  const write = (mine: string) => {
    if (!mayEditContent(board, surroundings)) offerText(mine)
    else if (attribute === 'name') board.updateProperty(entityManager, attribute, mine)
    else saveText(board, attribute, { begun: begun.current, mine }, entityManager)
    begun.current = mine
  }
  const { value, type, end } = useTypedText(stored, write)
  const onChangeText = (text: string) => {
    if (value === stored) begun.current = stored
    type(text)
  }
  return { value, onChangeText, onBlur: end }
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: space.edge, paddingBottom: space.part },
})
