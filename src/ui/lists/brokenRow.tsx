import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'

function BrokenRow() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Text style={[typography.body2, styles.row, { color: colors.quiet }]}>
      {t('This can’t be shown.')}
    </Text>
  )
}

/** Stands in a `Boundary` for a row that can't be drawn, so that the list keeps its count. */
export const brokenRow = () => <BrokenRow />

const styles = StyleSheet.create({
  row: { paddingHorizontal: space.edge, paddingVertical: space.part },
})
