import { StatusBar, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { theme } from '../../ui/kit/theme'
import { Onboarding } from './Onboarding'
import { StandaloneLanguagePicker } from './StandaloneLanguagePicker'

/** What whoever isn't signed in sees first. */
export function OnboardingScreen({ navigation, params }: ScreenProps<'Onboarding'>) {
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  useScreenTitle(t('Welcome to Tovra'))
  const { fromPublicBoard } = params
  const open = (routeName: 'Register' | 'Login') => () =>
    navigation.navigate({ routeName, params: { fromPublicBoard } })
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.pages}>
        <Onboarding
          color={theme.colors.onSurface}
          title={t('Welcome to Tovra')}
          image="bkIcon"
          imageStyles={styles.logo}
        />
      </View>
      <View style={styles.actions}>
        <Button
          kind="outlined"
          label={t('Sign Up')}
          onPress={open('Register')}
          style={styles.action}
        />
        <Button
          kind="contained"
          label={t('Log In')}
          onPress={open('Login')}
          style={styles.action}
        />
      </View>
      <StandaloneLanguagePicker />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.background },
  pages: { flex: 1 },
  logo: { width: 163, height: 155 },
  actions: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 400,
    alignSelf: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingBottom: 24,
  },
  action: { flex: 1 },
})
