import { Image, StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../i18n/useTranslation'
import { typography } from '../ui/kit/typography'
import { useOpenElsewhere } from './useOpenElsewhere'

/** Two windows of one browser would write to the same files, so only one shows the app. */
export function OpenElsewhereScreen() {
  const { t } = useTranslation()
  const hasLinkOpened = useOpenElsewhere('hasLinkOpened')
  return (
    <View style={styles.screen}>
      <Image source={require('../../assets/logo.png')} style={styles.logo} aria-hidden />
      <Text style={[typography.body1, styles.text]}>
        {hasLinkOpened
          ? t('The link has opened in the window where Tovra is open. You can close this one.')
          : t('Tovra is open in another window. Close that one to go on here.')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: '#ffffff',
  },
  logo: { width: 96, height: 91 },
  text: { maxWidth: 400, textAlign: 'center' },
})
