import { StyleSheet, Text, View } from 'react-native'
import { Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import { LoadingScreen } from '../../shell/LoadingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { useBackButton } from '../../ui/kit/screen/useBackButton'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { AuthPage } from './AuthPage'
import { AuthErrorBox } from './forms/AuthErrorBox'
import { EmailSignUpForm } from './forms/EmailSignUpForm'
import { MarketingEmailsConfirmationDialog } from './forms/MarketingEmailsConfirmationDialog'
import { LabelledDivider } from './LabelledDivider'
import { PublicMapNote } from './PublicMapNote'
import { ProviderButtons } from './providers/ProviderButtons'
import { signUpDocuments } from './steps/signUpDocuments'
import { type Registration, useRegistration } from './steps/useRegistration'

/** Makes a new account, with an e-mail address or with another service's account. */
export function RegisterScreen({ navigation, params }: ScreenProps<'Register'>) {
  const { t } = useTranslation()
  useScreenTitle(t('Create your account'))
  const registration = useRegistration()
  const { state, ...on } = registration
  const { showEmailSignup, processing } = state

  useBackButton(showEmailSignup || state.isBackBlocked, () => {
    if (showEmailSignup && !processing) on.onPressHideEmailSignup()
  })
  const onPressGoBack = () => {
    if (showEmailSignup) on.onPressHideEmailSignup()
    else navigation.goBack()
  }
  const onPressResetNavigation = () => {
    const { fromPublicBoard } = params
    navigation.reset([
      { routeName: 'Onboarding', params: { fromPublicBoard } },
      { routeName: 'Login', params: { fromPublicBoard } },
    ])
  }

  if (processing) return <LoadingScreen />
  return (
    <AuthPage onPressBack={onPressGoBack}>
      <View>
        <Text style={styles.invitation}>
          {t('Join the people who use our software to help them accomplish great things.')}
        </Text>
        <Text style={styles.invitation}>
          {t('Why wait? Join us today and see just what you can achieve.')}
        </Text>
      </View>
      <Text role="heading" style={styles.title}>
        {t('Create your account')}
      </Text>
      {showEmailSignup && <EmailSignUpForm registration={registration} />}
      <Button
        kind="contained"
        label={t('Sign up')}
        onPress={showEmailSignup ? on.onPressRegisterEmail : on.onPressShowEmailSignup}
      />
      {!showEmailSignup && <ProviderSignUp registration={registration} />}
      <Touchable onPress={onPressResetNavigation} style={styles.logIn}>
        <Text style={styles.note}>
          <Trans>
            {'Already have an account? '}
            {''}
            <Text style={styles.strong}>LOG IN</Text>
          </Trans>
        </Text>
      </Touchable>
      {params.fromPublicBoard && <PublicMapNote />}
    </AuthPage>
  )
}

function ProviderSignUp({ registration }: { registration: Registration }) {
  const { t } = useTranslation()
  const { state, ...on } = registration
  return (
    <>
      <LabelledDivider label={t('OR SIGN UP WITH')} />
      <ProviderButtons
        type="sign-up"
        onPress={on.onPressProvider}
        onPressApple={on.onPressSignupApple}
        onAppleAnswer={on.onRegisterResult}
        onAppleEnd={on.onAppleSignInError}
      />
      {state.signupType !== 'email' && <AuthErrorBox failure={state.failure} />}
      <MarketingEmailsConfirmationDialog
        isVisible={state.showMarketingEmailsConfirmationDialog}
        termsChecked={state.termsChecked}
        marketingEmailsChecked={state.marketingEmailsChecked}
        onPressTermsCheckbox={on.onPressTermsCheckbox}
        onPressMarketingEmailsCheckbox={on.onPressMarketingEmailsCheckbox}
        onClose={on.onCloseMarketingEmailsConfirmationDialog}
        {...signUpDocuments}
      />
    </>
  )
}

const styles = StyleSheet.create({
  invitation: { ...typography.body2, textAlign: 'center' },
  title: { ...typography.headline, textAlign: 'center' },
  logIn: { minHeight: 44, justifyContent: 'center', borderRadius: 8 },
  note: { ...typography.body2, textAlign: 'center' },
  strong: { fontWeight: '700' },
})
