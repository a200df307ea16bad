import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ApiResponse } from '../../../api/types'
import { AppConfig } from '../../../basics/appConfig'
import { useTranslation } from '../../../i18n/useTranslation'
import { appleSignIn } from '../../../platform/appleSignIn'
import { socialSignIn } from '../../../platform/socialSignIn'
import { theme } from '../../../ui/kit/theme'
import { Text } from '../../../ui/widgets/Text'
import { type AppleFlowOptions, continueWithApple } from './appleFlow'
import type { Provider } from './providerFlows'
import { SocialButton } from './SocialButton'

interface ProviderButtonsProps {
  type: 'login' | 'sign-up'
  onPress: (provider: Provider) => void
  /** The button of the device's own account runs its flow by itself. */
  onPressApple: () => void
  onAppleAnswer: (response: ApiResponse) => void
  onAppleEnd: () => void
}

const BUTTONS = [
  { provider: 'google', type: 'GOOGLE' },
  { provider: 'facebook', type: 'FACEBOOK' },
  { provider: 'microsoft', type: 'MICROSOFT' },
] as const

/** The buttons for the accounts of other services; off where the build has that switched off. */
export function ProviderButtons({
  type,
  onPress,
  onPressApple,
  onAppleAnswer,
  onAppleEnd,
}: ProviderButtonsProps) {
  const { t } = useTranslation()
  const isUsable = (provider: Provider) =>
    AppConfig.isSocialAuthEnabled && socialSignIn.isAvailable(provider)
  return (
    <View style={styles.list}>
      {BUTTONS.map(({ provider, type: look }) => (
        <SocialButton
          key={provider}
          type={look}
          disabled={!isUsable(provider)}
          onPress={() => onPress(provider)}
        />
      ))}
      <AppleAuthButton
        type={type}
        onPress={onPressApple}
        onAuthResponse={onAppleAnswer}
        onError={onAppleEnd}
      />
      {!BUTTONS.some(({ provider }) => isUsable(provider)) && (
        <Text style={styles.note}>{t('Accounts of other services can’t be used here.')}</Text>
      )}
    </View>
  )
}

interface AppleAuthButtonProps extends AppleFlowOptions {
  /** Called first at every press. */
  onPress: () => void
}

/** Runs the whole sign-in by itself. Draws nothing where the device has no Sign in with Apple. */
function AppleAuthButton({ onPress, ...options }: AppleAuthButtonProps) {
  const [isSupported, setIsSupported] = useState(false)
  useEffect(() => {
    appleSignIn?.isSupported().then(setIsSupported, () => {})
  }, [])
  if (!appleSignIn || !isSupported) return null
  const apple = appleSignIn
  const press = () => {
    onPress()
    void continueWithApple(apple, options)
  }
  return <apple.Button type={options.type} onPress={press} />
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  note: { textAlign: 'center', color: theme.colors.quiet },
})
