import { StyleSheet, Text } from 'react-native'
import { Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { LoadingScreen } from '../../shell/LoadingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { useBackButton } from '../../ui/kit/screen/useBackButton'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { External } from '../../ui/markup/External'
import { AuthPage } from './AuthPage'
import { AuthErrorBox } from './forms/AuthErrorBox'
import { EmailLoginForm } from './forms/EmailLoginForm'
import { LabelledDivider } from './LabelledDivider'
import { PublicMapNote } from './PublicMapNote'
import { ProviderButtons } from './providers/ProviderButtons'
import { type Login, useLogin } from './steps/useLogin'

const onPressForgottenPassword = () =>
  External.openBrowser({ type: 'AUTH', path: '/forgotten-password' })

/** Signs a user in by e-mail and password, or by another service's account. */
export function LoginScreen({ navigation, params }: ScreenProps<'Login'>) {
  const { t } = useTranslation()
  const login = useLogin(navigation)
  useScreenTitle(t('Log in to Tovra'))
  const { state, ...on } = login
  const { showEmailLogin, loggingIn } = state

  useBackButton(showEmailLogin || state.isBackBlocked, () => {
    if (showEmailLogin && !loggingIn) on.onPressHideEmailLogin()
  })
  const onPressGoBack = () => {
    if (showEmailLogin) on.onPressHideEmailLogin()
    else navigation.goBack()
  }
  const onPressRegister = () => {
    const { fromPublicBoard } = params
    navigation.navigate({ routeName: 'Register', params: { fromPublicBoard } })
  }

  if (loggingIn) return <LoadingScreen />
  return (
    <AuthPage onPressBack={onPressGoBack}>
      <Text role="heading" style={styles.title}>
        {t('Log in to Tovra')}
      </Text>
      {showEmailLogin && <EmailLoginForm login={login} onPressRegister={onPressRegister} />}
      <Button
        kind="contained"
        label={t('LOG IN WITH EMAIL')}
        onPress={showEmailLogin ? on.onPressLogin : on.onPressShowEmailLogin}
      />
      {!showEmailLogin && <ProviderLogin login={login} onPressRegister={onPressRegister} />}
      <Touchable onPress={onPressRegister} style={styles.link}>
        <Text style={styles.note}>
          <Trans>
            {"Don't have an account? "}
            <Text style={styles.strong}>SIGN UP</Text>
          </Trans>
        </Text>
      </Touchable>
      {showEmailLogin && (
        <Touchable onPress={onPressForgottenPassword} style={styles.link}>
          <Text style={styles.note}>{t('Forgotten your password?')}</Text>
        </Touchable>
      )}
      {params.fromPublicBoard && <PublicMapNote />}
    </AuthPage>
  )
}

function ProviderLogin({ login, onPressRegister }: { login: Login; onPressRegister: () => void }) {
  const { t } = useTranslation()
  const { state, ...on } = login
  return (
    <>
      <LabelledDivider label={t('OR LOG IN WITH')} />
      <ProviderButtons
        type="login"
        onPress={on.onPressProvider}
        onPressApple={on.onPressLoginApple}
        onAppleAnswer={(response) => on.onLoginResult(response)}
        onAppleEnd={on.onAppleSignInError}
      />
      {state.loginType !== 'email' && (
        <AuthErrorBox failure={state.failure} onPressRegister={onPressRegister} />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  title: { ...typography.headline, textAlign: 'center' },
  link: { minHeight: 44, justifyContent: 'center', borderRadius: 8 },
  note: { ...typography.body2, textAlign: 'center' },
  strong: { fontWeight: '700' },
})
