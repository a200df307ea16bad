import type { ApiResponse } from '../../api/types'
import type { Provider } from './providerFlows'

interface ProviderButtonsProps {
  type: 'login' | 'sign-up'
  onPress: (provider: Provider) => void
  /** The button of the device's own account runs its flow by itself. */
  onPressApple: () => void
  onAppleAnswer: (response: ApiResponse) => void
  onAppleEnd: () => void
}

/** The buttons for the accounts of other services; off where the build has that switched off. */
export function ProviderButtons(_: ProviderButtonsProps) {
  return null
}
