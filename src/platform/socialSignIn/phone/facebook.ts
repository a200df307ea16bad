import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next'
import { readBuildSettings } from '../../buildSettings'
import type { SocialAccount } from './account'

/*
 * This package must not be touched in a build without the app's id: it would end the app. The build
 * also keeps it from starting by itself, so that it only hears of users who sign in with it.
 */
export const facebook: SocialAccount = {
  isAvailable() {
    const settings = readBuildSettings()
    return Boolean(settings.FACEBOOK_APP_ID && settings.FACEBOOK_CLIENT_TOKEN)
  },

  async signIn() {
    Settings.initializeSDK()
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email'])
    if (isCancelled) return null
    const token = await AccessToken.getCurrentAccessToken()
    if (!token) throw new Error('Facebook gave no token')
    return token.accessToken
  },

  async signOut() {
    LoginManager.logOut()
  },
}
