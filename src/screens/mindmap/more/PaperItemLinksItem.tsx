import { StyleSheet, Text, View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntity } from '../../../ui/base/useEntity'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { IconButton } from '../../../ui/kit/IconButton'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { getLinkLabel } from './linkLabel'

interface PaperItemLinksItemProps {
  paperItemId: string
  navigation: Navigation
  onPressRemoveLink: () => void
  /** The link stays. */
  disabled: boolean
}

/** A link to another branch, which the device may not hold. */
export function PaperItemLinksItem({
  paperItemId,
  navigation,
  onPressRemoveLink,
  disabled,
}: PaperItemLinksItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const branch = useEntity('PAPER_ITEM', paperItemId)
  useForceRender(branch, 'change:text')
  useForceRender(entityManager.getCollection('PAPER'), 'add remove change:name')
  const label = getLinkLabel(branch, { entityManager, t })
  return (
    <View style={styles.row}>
      <IconButton
        icon="arrow-right"
        label={t('Open {{label}}', { label })}
        color={colors.primary}
        disabled={!branch}
        onPress={() => navigation.navigate(getEntityRoute('PaperItem', paperItemId))}
      />
      <Text numberOfLines={1} ellipsizeMode="middle" style={[typography.body1, styles.label]}>
        {label}
      </Text>
      <IconButton
        icon="close"
        label={t('Remove the link to {{label}}', { label })}
        color={colors.primary}
        disabled={disabled}
        onPress={onPressRemoveLink}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  label: { flex: 1 },
})
