import { Fragment } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { typography } from '../../../ui/kit/typography'
import { type AuthFailure, genericErrorCodes, getErrorMessageFromErrorCode } from './AuthErrors'

interface AuthErrorBoxProps {
  failure: AuthFailure
  /** For the messages that invite to sign up. */
  onPressRegister?: () => void
}

/** Tells why the service refused; draws nothing without a failure. */
export function AuthErrorBox({ failure, onPressRegister }: AuthErrorBoxProps) {
  const { t } = useTranslation()
  const { errorCode, errorCodes, validationErrors } = failure
  if (!errorCode) return null
  const count = errorCodes.length
  const codes = [...(count > 0 ? errorCodes : [errorCode]), ...validationErrors]
  const getMessage = (code: string) =>
    getErrorMessageFromErrorCode({ t, errorCode: code, onPressRegister })
  const messages = codes.map(getMessage)
  // A service may have codes that are newer than this app.
  if (!messages.some(Boolean)) messages.push(getMessage(genericErrorCodes.UNKNOWN_ERROR))
  return (
    <View role="alert" style={styles.box}>
      {count > 0 && (
        <Text style={styles.heading}>{t('The following error occurred', { count })}</Text>
      )}
      {messages.map((message, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a service may name a code twice
        <Fragment key={position}>{message}</Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    gap: 4,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#ebcccc',
    backgroundColor: '#f2dede',
  },
  heading: { ...typography.subtitle2, color: '#a94442' },
})
