import { readBuildSettings } from '../buildSettings'
import { askInPopup } from './askInPopup'
import type { SocialSignIn } from './types'

export type * from './types'

/**
 * Browsers have none of the services' packages. While we develop, a page of the local service stands
 * in for them; no other build has that page.
 */
export const socialSignIn: SocialSignIn = {
  isAvailable: () => readBuildSettings().ENV === 'debug',

  async signIn(provider) {
    if (!socialSignIn.isAvailable(provider)) throw new Error('Browsers have no such sign-in')
    return askInPopup(readBuildSettings().SERVICE_HOST_AUTH, provider)
  },

  async signOut() {},
}
