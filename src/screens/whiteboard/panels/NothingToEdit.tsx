import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

/** For drawings, which are made elsewhere. */
export function NothingToEdit() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Text style={[typography.body1, styles.text, { color: colors.quiet }]}>
      {t('This can’t be changed in the app.')}
    </Text>
  )
}

const styles = StyleSheet.create({ text: { padding: space.alone, textAlign: 'center' } })
