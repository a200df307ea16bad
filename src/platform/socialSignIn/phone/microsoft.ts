import { readBuildSettings } from '../../buildSettings'
import type { SocialAccount } from './account'
import { microsoftAuthorize } from './microsoftAuthorize'

export const microsoft: SocialAccount = {
  isAvailable: () => Boolean(readBuildSettings().MICROSOFT_CLIENT_ID),

  async signIn() {
    const { accessToken } = await microsoftAuthorize()
    return accessToken
  },

  // Nothing of the sign-in stays on the device.
  async signOut() {},
}
