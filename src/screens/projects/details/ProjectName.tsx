import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { clipText } from '../../../text/clipText'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { EditableName } from '../../../ui/fields/EditableName'
import { space } from '../../../ui/kit/tokens'
import { DetailsSection, type SectionProps } from './DetailsSection'

const MAX_SHOWN_LENGTH = 80

/** The name of the board, which a press lets the user change. */
export function ProjectName({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const name = project.get('name')

  const rename = (typed: string) => {
    const newName = typed.trim()
    // The field is also left when the board goes.
    const held = entityManager.getCollection('PROJECT').get(project.id)
    if (!newName || !held || newName === held.get('name')) return
    const message = t("You don't have permission to edit this Task Board's name.")
    const surroundings = { entityManager, navigation, t }
    if (!mayEditBoard(held, 'update/name', surroundings, { message })) return
    held.updateProperty(entityManager, 'name', newName)
    held.updateLocalLastUpdatedValues(entityManager)
  }
  return (
    <DetailsSection icon="edit">
      <View style={styles.name}>
        <EditableName
          name={name}
          shown={clipText(name, MAX_SHOWN_LENGTH)}
          label={t('Task Board name')}
          mayRename={hasBoardRight(project, 'update/name')}
          themeStyle="STYLE_10"
          onRename={rename}
        />
      </View>
    </DetailsSection>
  )
}

// The name keeps clear of the edge of its field, and so begins where all else does.
const styles = StyleSheet.create({ name: { marginStart: -space.part } })
