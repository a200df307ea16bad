import { useRef } from 'react'
import { Platform, StyleSheet, Text, type TextInput, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { LoadingScreen } from '../../shell/LoadingScreen'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { TextFieldOutlined } from '../../ui/fields/TextFieldOutlined'
import { FontIcon } from '../../ui/icons/FontIcon'
import { Button } from '../../ui/kit/Button'
import { useScreenTitle } from '../../ui/kit/screen/ScreenTitle'
import { useBackButton } from '../../ui/kit/screen/useBackButton'
import { theme } from '../../ui/kit/theme'
import { typography } from '../../ui/kit/typography'
import { AuthPage } from './AuthPage'
import { AuthErrorBox } from './forms/AuthErrorBox'
import { getErrorMessageFromErrorCode } from './forms/AuthErrors'
import { useStandingErrors } from './forms/useStandingErrors'
import { useWrongField } from './forms/useWrongField'
import { useTwoFactorAuth } from './steps/useTwoFactorAuth'

function getInstruction(factor: string | undefined, isRecovering: boolean): TextKey {
  if (isRecovering) {
    return 'You can enter one of your recovery codes in case you no longer have access to your device.'
  }
  return factor === 'SMS'
    ? 'We have sent an SMS message with a verification code to your mobile phone, please enter code here'
    : 'Get your verification code from your authenticator app and enter here'
}

/** Asks for the code that a sign-in needs beside the password. */
export function TwoFactorAuthScreen({ navigation, params }: ScreenProps<'TwoFactorAuth'>) {
  const { t } = useTranslation()
  const { state, ...on } = useTwoFactorAuth(params)
  const { showRecoveryLogin, loggingIn, errors } = state
  const { tokenErrorText } = useStandingErrors(errors, { tokenErrorText: state.token })
  const tokenInput = useRef<TextInput>(null)
  useWrongField(errors, { tokenErrorText: tokenInput })
  const { factor } = params
  useScreenTitle(t('Verification code'))

  useBackButton(showRecoveryLogin || state.isSignedIn, () => {
    if (!loggingIn) on.onPressHideRecoveryLogin()
  })
  const onPressRegister = () => navigation.navigate({ routeName: 'Register' })

  if (loggingIn) return <LoadingScreen />
  return (
    <AuthPage onPressBack={navigation.goBack}>
      <Text role="heading" style={styles.title}>
        {t(getInstruction(factor, showRecoveryLogin))}
      </Text>
      <AuthErrorBox failure={state.failure} onPressRegister={onPressRegister} />
      <TextFieldOutlined
        // Another kind of code needs another keyboard.
        key={String(showRecoveryLogin)}
        ref={tokenInput}
        label={t(showRecoveryLogin ? 'Enter a recovery code' : 'Verification code')}
        leadingIcon={<FontIcon name="password" color={theme.colors.outline} />}
        value={state.token}
        errorText={tokenErrorText && getErrorMessageFromErrorCode({ t, errorCode: tokenErrorText })}
        inputMode={showRecoveryLogin ? 'text' : 'numeric'}
        autoComplete={showRecoveryLogin ? 'off' : 'one-time-code'}
        autoCapitalize="none"
        autoFocus={state.isTokenNext || Platform.OS === 'web'}
        returnKeyType="go"
        blurOnSubmit={false}
        onChangeText={on.onChangeToken}
        onSubmitEditing={on.onPressLogin}
      />
      <Button kind="contained" label={t('Continue')} onPress={on.onPressLogin} />
      {!showRecoveryLogin && (
        <>
          {factor === 'SMS' && (
            <>
              <View role="status" style={styles.notePlace}>
                {state.resentCode && (
                  <Animated.Text entering={FadeIn} exiting={FadeOut} style={styles.note}>
                    {t('Successfully resent code')}
                  </Animated.Text>
                )}
              </View>
              <Button label={t('Resend code')} onPress={on.onPressResendCode} />
            </>
          )}
          <Button label={t('Enter a recovery code')} onPress={on.onPressShowRecoveryLogin} />
        </>
      )}
    </AuthPage>
  )
}

const styles = StyleSheet.create({
  title: { ...typography.title, textAlign: 'center' },
  // So that the buttons below don't move.
  notePlace: { minHeight: typography.body2.lineHeight, marginVertical: -8 },
  note: { ...typography.body2, textAlign: 'center' },
})
