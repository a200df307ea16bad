import { StyleSheet } from 'react-native'
import { TypesLabel } from '../../entities/EntityTypes'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import type { DocumentType } from '../../models/documents/documentKinds'
import { StatusStrip } from '../page/StatusStrip'
import { Text } from '../widgets/Text'

interface BoardReadOnlyMessageProps {
  entityType: DocumentType
}

/** Stands under the top bar of a document in which the user may only read. */
export function BoardReadOnlyMessage({ entityType }: BoardReadOnlyMessageProps) {
  const { t } = useTranslation()
  return (
    <StatusStrip>
      <Text>
        <Trans>
          This {named({ entityLabel: t(TypesLabel[entityType]) })}
          {' is '}
          <Text style={styles.strong}>Read Only</Text>. You will not be able to make any changes.
        </Trans>
      </Text>
    </StatusStrip>
  )
}

const styles = StyleSheet.create({
  strong: { fontWeight: 'bold' },
})
