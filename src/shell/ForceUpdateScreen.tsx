import { useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import updateAnimation from '../../assets/animations/update.json'
import { appInstance } from '../app/appInstance'
import { EventBus } from '../basics/eventBus'
import { Analytics } from '../entities/Analytics'
import { useTranslation } from '../i18n/useTranslation'
import { VectorAnimation } from '../ui/animation/VectorAnimation'
import { useForceRender } from '../ui/base/useForceRender'
import { Button } from '../ui/kit/Button'
import { typography } from '../ui/kit/typography'
import { External } from '../ui/markup/External'

const update = () => External.openBrowser({ type: 'APP_STORE', forceUpdate: true })

/** The service no longer speaks with this version of the app. Unsent changes wait for the next one. */
export function ForceUpdateScreen() {
  const { t } = useTranslation()
  useForceRender(EventBus, 'loggedOut em:user:set')
  useEffect(() => Analytics.trackEvent('Marketing', 'Force update - Viewed'), [])
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <View style={styles.animation}>
        <VectorAnimation source={updateAnimation} isPlaying />
      </View>
      <View style={styles.column}>
        <Text role="heading" style={styles.title}>
          {t('Tovra has changed')}
        </Text>
        <Text style={styles.text}>
          {t('We need to update your app so you can continue working with our latest features.')}
        </Text>
        <View style={styles.buttons}>
          {appInstance.service?.isAuthenticated() && (
            <Button label={t('LOGOUT')} onPress={() => EventBus.trigger('auth/logout')} />
          )}
          <Button kind="contained" label={t('UPDATE')} onPress={update} />
        </View>
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  animation: { width: 320, maxWidth: '100%', height: 240 },
  column: { width: '100%', maxWidth: 320, gap: 16 },
  title: { ...typography.headline, textAlign: 'center' },
  text: { ...typography.body1, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 24 },
})
