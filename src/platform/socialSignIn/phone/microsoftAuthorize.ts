import { AuthRequest, exchangeCodeAsync, type TokenResponse } from 'expo-auth-session'
import { readBuildSettings } from '../../buildSettings'

const IDENTITY_PLATFORM = 'https://login.microsoftonline.com/common/oauth2/v2.0'

const endpoints = {
  authorizationEndpoint: `${IDENTITY_PLATFORM}/authorize`,
  tokenEndpoint: `${IDENTITY_PLATFORM}/token`,
}

/**
 * Asks the user in the system's browser; rejects when they close it. Any app may listen to the
 * redirect address, so the code that it brings is worthless without the verifier that stays here,
 * and an answer to a question that wasn't ours is refused by its `state`.
 */
export async function microsoftAuthorize(): Promise<TokenResponse> {
  const client = {
    clientId: readBuildSettings().MICROSOFT_CLIENT_ID,
    redirectUri: 'com.brisko.app.auth://redirect-uri/',
    scopes: ['user.read'],
  }
  const request = new AuthRequest({ ...client, usePKCE: true })
  const answer = await request.promptAsync(endpoints)
  if (answer.type !== 'success') throw new Error(`Microsoft's authorization ended: ${answer.type}`)
  return exchangeCodeAsync(
    {
      ...client,
      code: answer.params.code ?? '',
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    endpoints,
  )
}
