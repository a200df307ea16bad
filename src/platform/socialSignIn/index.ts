import { facebook } from './phone/facebook'
import { google } from './phone/google'
import { microsoft } from './phone/microsoft'
import type { SocialSignIn } from './types'

export type * from './types'

const accounts = { google, facebook, microsoft }

export const socialSignIn: SocialSignIn = {
  isAvailable: (provider) => accounts[provider].isAvailable(),
  signIn: (provider) => accounts[provider].signIn(),
  async signOut(provider) {
    if (accounts[provider].isAvailable()) await accounts[provider].signOut()
  },
}
