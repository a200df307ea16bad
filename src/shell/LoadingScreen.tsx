import {
  ActivityIndicator,
  Image,
  StatusBar,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { useTranslation } from '../i18n/useTranslation'

const LOGO = { width: 163, height: 155 }
/** What stays free above and below the logo in a low window. */
const MARGIN = 128

/** The app is busy: at its start, while it signs out, and while a sign-in is under way. */
export function LoadingScreen() {
  const { t } = useTranslation()
  const { width, height } = useWindowDimensions()
  const maxHeight = Math.min((width * LOGO.height) / LOGO.width, height - MARGIN)
  return (
    <View style={styles.screen} role="status" aria-label={t('Loading…')}>
      <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      <View style={styles.band} />
      <Image
        source={require('../../assets/logo.png')}
        resizeMode="contain"
        style={[styles.logo, { maxHeight }]}
        aria-hidden
      />
      <View style={styles.band}>
        <ActivityIndicator size="large" color="#3c3f43" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: '#ffffff' },
  band: { flex: 1, justifyContent: 'center' },
  logo: { flex: 10, width: LOGO.width },
})
