import { readBuildSettings } from '../../buildSettings'
import type { SocialAccount } from './account'
import { authorizeInBrowser } from './authorizeInBrowser'

const endpoints = {
  authorizationEndpoint: 'https://www.facebook.com/dialog/oauth',
  tokenEndpoint: 'https://graph.facebook.com/oauth/access_token',
}

export const facebook: SocialAccount = {
  isAvailable: () => Boolean(readBuildSettings().FACEBOOK_APP_ID),

  async signIn() {
    const clientId = readBuildSettings().FACEBOOK_APP_ID
    const client = {
      clientId,
      redirectUri: `fb${clientId}://authorize`,
      // Without "openid" Facebook asks for a secret in place of the verifier.
      scopes: ['openid', 'public_profile', 'email'],
    }
    const token = await authorizeInBrowser(client, endpoints)
    return token?.accessToken ?? null
  },

  // Nothing of the sign-in stays on the device.
  async signOut() {},
}
