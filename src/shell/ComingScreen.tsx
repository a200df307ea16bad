import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../i18n/useTranslation'
import { MaterialIcon } from '../ui/kit/MaterialIcon'
import { typography } from '../ui/kit/typography'
import { useTheme } from '../ui/kit/useTheme'
import { Page } from '../ui/page/Page'

/** Stands for the screens that are still to be built. */
export function ComingScreen() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <Page title="Tovra" bar={{ leftAction: 'BACK' }}>
      <View style={styles.content}>
        <MaterialIcon name="progress-wrench" size={48} color={colors.primary} />
        <Text style={[typography.body1, styles.text]}>{t('This screen is still to come.')}</Text>
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { textAlign: 'center' },
})
