import {
  isAvailableAsync,
  AppleAuthenticationScope as Scope,
  signInAsync,
} from 'expo-apple-authentication'
import { SystemAppleButton } from './phone/SystemAppleButton'
import type { AppleSignIn } from './types'

export type * from './types'

export const appleSignIn: AppleSignIn | null = {
  isSupported: isAvailableAsync,

  async authorize() {
    const { fullName, ...credential } = await signInAsync({
      requestedScopes: [Scope.EMAIL, Scope.FULL_NAME],
    })
    const { givenName = null, familyName = null } = fullName ?? {}
    return { ...credential, givenName, familyName }
  },

  Button: SystemAppleButton,
}
