import {
  isAvailableAsync,
  AppleAuthenticationScope as Scope,
  signInAsync,
} from 'expo-apple-authentication'
import { readBuildSettings } from '../buildSettings'
import { SystemAppleButton } from './phone/SystemAppleButton'
import type { AppleSignIn } from './types'

export type * from './types'

export const appleSignIn: AppleSignIn | null = {
  // The system offers it to every app, and then refuses those that were built without it.
  isSupported: async () => Boolean(readBuildSettings().APPLE_SIGN_IN) && isAvailableAsync(),

  async authorize() {
    const { fullName, ...credential } = await signInAsync({
      requestedScopes: [Scope.EMAIL, Scope.FULL_NAME],
    })
    const { givenName = null, familyName = null } = fullName ?? {}
    return { ...credential, givenName, familyName }
  },

  Button: SystemAppleButton,
}
