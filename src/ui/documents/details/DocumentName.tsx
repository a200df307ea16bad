import { StyleSheet, View } from 'react-native'
import { Analytics } from '../../../entities/Analytics'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DocumentModel } from '../../../models/documents/DocumentModel'
import { offerText } from '../../../models/words/offerText'
import { clipText } from '../../../text/clipText'
import { findHeld } from '../../base/findHeld'
import { useEntityManager } from '../../base/useEntityManager'
import { EditableName } from '../../fields/EditableName'
import { space } from '../../kit/tokens'
import { hasDocumentRight, mayEditDocument } from '../../rights/documentRights'
import { DetailsSection, type SectionSurroundings } from './DetailsSection'

const MAX_SHOWN_LENGTH = 80

interface DocumentNameProps extends SectionSurroundings {
  document: DocumentModel
  label: string
  /** What an alert says to who may not rename it any more. */
  refusal: string
  mayBeEmpty?: boolean
}

/** The name of a document, which a press lets the user change. */
export function DocumentName({
  document,
  navigation,
  label,
  refusal,
  mayBeEmpty = false,
}: DocumentNameProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const name = document.get('name')

  const rename = (typed: string) => {
    const newName = typed.trim()
    // The field is also left when the document goes.
    const held = findHeld(document, entityManager)
    if (!held || newName === held.get('name') || !(newName || mayBeEmpty)) return
    const surroundings = { entityManager, navigation, t }
    if (!mayEditDocument(held, 'update/name', surroundings, { message: refusal })) {
      offerText(newName)
      return
    }
    held.updateProperty(entityManager, 'name', newName)
    if (held.entityType === 'PAPER') Analytics.trackEvent('Paper', 'Edit Name')
  }
  return (
    <DetailsSection icon="edit">
      <View style={styles.name}>
        <EditableName
          name={name}
          shown={clipText(name, MAX_SHOWN_LENGTH)}
          label={label}
          mayRename={hasDocumentRight(document, 'update/name')}
          themeStyle="STYLE_10"
          onRename={rename}
        />
      </View>
    </DetailsSection>
  )
}

// The name keeps clear of the edge of its field, and so begins where all else does.
const styles = StyleSheet.create({ name: { marginStart: -space.part } })
