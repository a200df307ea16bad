import { useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { TextFieldOutlined } from '../../ui/fields/TextFieldOutlined'
import { FontIcon } from '../../ui/icons/FontIcon'
import { AuthErrorBox } from './AuthErrorBox'
import { getErrorMessageFromErrorCode } from './AuthErrors'
import { ConsentProblem } from './ConsentRow'
import { MarketingRow, TermsRow } from './ConsentRows'
import { signUpDocuments } from './signUpDocuments'
import type { Registration } from './useRegistration'

const ICON_COLOUR = '#8a93a3'

/** Name, address, password and consent of a person who signs up without another account. */
export function EmailSignUpForm({ registration }: { registration: Registration }) {
  const { t } = useTranslation()
  const emailAddressInput = useRef<TextInput>(null)
  const passwordInput = useRef<TextInput>(null)
  const { state, ...on } = registration
  const { fullnameErrorText, emailErrorText, passwordErrorText, termsErrorText } = state.errors
  const message = (errorCode: string | null) =>
    errorCode && getErrorMessageFromErrorCode({ t, errorCode })
  return (
    <View style={styles.form}>
      {state.signupType === 'email' && <AuthErrorBox failure={state.failure} />}
      <TextFieldOutlined
        label={t('Full name')}
        leadingIcon={<FontIcon name="username" color={ICON_COLOUR} />}
        value={state.fullname}
        errorText={message(fullnameErrorText)}
        autoCapitalize="words"
        autoComplete="name"
        returnKeyType="next"
        submitBehavior="submit"
        onChangeText={on.onChangeFullname}
        onSubmitEditing={() => emailAddressInput.current?.focus()}
      />
      <TextFieldOutlined
        ref={emailAddressInput}
        label={t('Email Address')}
        leadingIcon={<FontIcon name="email" color={ICON_COLOUR} />}
        value={state.email}
        errorText={message(emailErrorText)}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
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
        errorText={message(passwordErrorText)}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="new-password"
        autoFocus={state.isPasswordNext}
        returnKeyType="go"
        onChangeText={on.onChangePassword}
        onSubmitEditing={on.onPressRegisterEmail}
      />
      <View>
        <TermsRow
          termsChecked={state.termsChecked}
          onPressTermsCheckbox={on.onPressTermsCheckbox}
          {...signUpDocuments}
        />
        <ConsentProblem errorCode={termsErrorText} />
        <MarketingRow
          marketingEmailsChecked={state.marketingEmailsChecked}
          onPressMarketingEmailsCheckbox={on.onPressMarketingEmailsCheckbox}
          {...signUpDocuments}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 16 },
})
