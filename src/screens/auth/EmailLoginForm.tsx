import { useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { TextFieldOutlined } from '../../ui/fields/TextFieldOutlined'
import { FontIcon } from '../../ui/icons/FontIcon'
import { AuthErrorBox } from './AuthErrorBox'
import { getErrorMessageFromErrorCode } from './AuthErrors'
import type { Login } from './useLogin'

const ICON_COLOUR = '#8a93a3'

interface EmailLoginFormProps {
  login: Login
  onPressRegister: () => void
}

export function EmailLoginForm({ login, onPressRegister }: EmailLoginFormProps) {
  const { t } = useTranslation()
  const passwordInput = useRef<TextInput>(null)
  const { state, ...on } = login
  const message = (errorCode: string | null) =>
    errorCode && getErrorMessageFromErrorCode({ t, errorCode })
  return (
    <View style={styles.form}>
      {state.loginType === 'email' && (
        <AuthErrorBox failure={state.failure} onPressRegister={onPressRegister} />
      )}
      <TextFieldOutlined
        label={t('Email Address')}
        leadingIcon={<FontIcon name="email" color={ICON_COLOUR} />}
        value={state.email}
        errorText={message(state.errors.emailErrorText)}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoFocus={state.nextField === 'email'}
        returnKeyType="next"
        submitBehavior="submit"
        onChangeText={on.onChangeEmailAddress}
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <TextFieldOutlined
        ref={passwordInput}
        label={t('Password')}
        leadingIcon={<FontIcon name="password" color={ICON_COLOUR} />}
        value={state.password}
        errorText={message(state.errors.passwordErrorText)}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="current-password"
        autoFocus={state.nextField === 'password'}
        returnKeyType="go"
        onChangeText={on.onChangePassword}
        onSubmitEditing={on.onPressLogin}
      />
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: 16 } })
