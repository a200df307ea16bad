import type { TokenResponse } from 'expo-auth-session'
import { readBuildSettings } from '../../buildSettings'
import { authorizeInBrowser } from './authorizeInBrowser'

const IDENTITY_PLATFORM = 'https://login.microsoftonline.com/common/oauth2/v2.0'

const endpoints = {
  authorizationEndpoint: `${IDENTITY_PLATFORM}/authorize`,
  tokenEndpoint: `${IDENTITY_PLATFORM}/token`,
}

/** Rejects when the user cancels. */
export async function microsoftAuthorize(): Promise<TokenResponse> {
  const client = {
    clientId: readBuildSettings().MICROSOFT_CLIENT_ID,
    redirectUri: 'com.brisko.app.auth://redirect-uri/',
    scopes: ['user.read'],
  }
  const token = await authorizeInBrowser(client, endpoints)
  if (!token) throw new Error('The user cancelled')
  return token
}
