import { useRef } from 'react'
import { Platform, StyleSheet, type TextInput, View } from 'react-native'
import { useSkipDoublePress } from '../../../ui/kit/press/useSkipDoublePress'
import type { Login } from '../steps/useLogin'
import { AuthErrorBox } from './AuthErrorBox'
import { AuthField } from './AuthField'
import { useStandingErrors } from './useStandingErrors'
import { useWrongField } from './useWrongField'

interface EmailLoginFormProps {
  login: Login
  onPressRegister: () => void
}

export function EmailLoginForm({ login, onPressRegister }: EmailLoginFormProps) {
  const emailInput = useRef<TextInput>(null)
  const passwordInput = useRef<TextInput>(null)
  const { state, ...on } = login
  // The button that opens it also sends it, and the one that closes it leaves the screen.
  useSkipDoublePress()
  const { emailErrorText, passwordErrorText } = useStandingErrors(state.errors, {
    emailErrorText: state.email,
    passwordErrorText: state.password,
  })
  useWrongField(state.errors, { emailErrorText: emailInput, passwordErrorText: passwordInput })
  return (
    <View style={styles.form}>
      {state.loginType === 'email' && (
        <AuthErrorBox failure={state.failure} onPressRegister={onPressRegister} />
      )}
      <AuthField
        ref={emailInput}
        kind="email"
        value={state.email}
        errorCode={emailErrorText}
        // By this name, phones offer the stored sign-ins for it.
        autoComplete="username"
        // The form stands above the button that has opened it.
        autoFocus={state.nextField ? state.nextField === 'email' : Platform.OS === 'web'}
        next={passwordInput}
        onChangeText={on.onChangeEmailAddress}
      />
      <AuthField
        ref={passwordInput}
        kind="password"
        value={state.password}
        errorCode={passwordErrorText}
        autoComplete="current-password"
        autoFocus={state.nextField === 'password'}
        onChangeText={on.onChangePassword}
        onSubmitEditing={on.onPressLogin}
      />
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: 16 } })
