import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { hasContentRight, mayEditContent } from '../../../ui/rights/whiteboardRights'
import { WhiteboardFields } from '../WhiteboardFields'
import type { SectionProps } from './sectionProps'
import { useWhiteboardText } from './useWhiteboardText'

export function WhiteboardName({ board, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const surroundings = { entityManager, navigation, t }
  const mayEdit = hasContentRight(board, surroundings.entityManager)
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

const styles = StyleSheet.create({
  section: { paddingHorizontal: space.edge, paddingBottom: space.part },
})
