import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../i18n/useTranslation'
import { typography } from '../ui/kit/typography'

/** Two windows of one browser would write to the same files, so only one shows the app. */
export function OpenElsewhereScreen() {
  const { t } = useTranslation()
  return (
    <View style={styles.screen}>
      <Text style={[typography.body1, styles.text]}>
        {t('Tovra is open in another window. Close that one to go on here.')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: '#ffffff' },
  text: { textAlign: 'center' },
})
