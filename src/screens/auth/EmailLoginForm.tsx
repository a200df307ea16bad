import { useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { AuthErrorBox } from './AuthErrorBox'
import { AuthField } from './AuthField'
import type { Login } from './useLogin'

interface EmailLoginFormProps {
  login: Login
  onPressRegister: () => void
}

export function EmailLoginForm({ login, onPressRegister }: EmailLoginFormProps) {
  const passwordInput = useRef<TextInput>(null)
  const { state, ...on } = login
  return (
    <View style={styles.form}>
      {state.loginType === 'email' && (
        <AuthErrorBox failure={state.failure} onPressRegister={onPressRegister} />
      )}
      <AuthField
        kind="email"
        value={state.email}
        errorCode={state.errors.emailErrorText}
        autoFocus={state.nextField === 'email'}
        next={passwordInput}
        onChangeText={on.onChangeEmailAddress}
      />
      <AuthField
        ref={passwordInput}
        kind="password"
        value={state.password}
        errorCode={state.errors.passwordErrorText}
        autoComplete="current-password"
        autoFocus={state.nextField === 'password'}
        onChangeText={on.onChangePassword}
        onSubmitEditing={on.onPressLogin}
      />
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: 16 } })
