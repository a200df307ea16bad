import { StyleSheet, View } from 'react-native'
import { type EntityType, TypesLabel } from '../../entities/EntityTypes'
import { named, Trans } from '../../i18n/Trans'
import { space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import { Text } from '../widgets/Text'

interface BoardReadOnlyMessageProps {
  entityType: EntityType
}

/** Stands under the top bar of a document in which the user may only read. */
export function BoardReadOnlyMessage({ entityType }: BoardReadOnlyMessageProps) {
  const { colors } = useTheme()
  return (
    <View
      role="status"
      style={[styles.strip, { backgroundColor: colors.surface, borderTopColor: colors.line }]}
    >
      <Text>
        <Trans>
          This {named({ entityLabel: TypesLabel[entityType] })}
          {' is '}
          <Text style={styles.strong}>Read Only</Text>. You will not be able to make any changes.
        </Trans>
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    paddingVertical: space.part,
    paddingHorizontal: space.edge,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  strong: { fontWeight: 'bold' },
})
