import {
  AuthRequest,
  type DiscoveryDocument,
  exchangeCodeAsync,
  type TokenResponse,
} from 'expo-auth-session'

interface Client {
  clientId: string
  /** Where the service sends the user back: an address of this app, which its build has to name. */
  redirectUri: string
  scopes: string[]
}

type Endpoints = Required<Pick<DiscoveryDocument, 'authorizationEndpoint' | 'tokenEndpoint'>>

const CANCELLED = ['cancel', 'dismiss']

/**
 * Asks the user in the system's browser. Gives null when they close it or say no there. Any app may
 * listen to the redirect address, so the code that it brings is worthless without the verifier that
 * stays here, and an answer to a question that wasn't ours is refused by its `state`.
 */
export async function authorizeInBrowser(
  client: Client,
  endpoints: Endpoints,
): Promise<TokenResponse | null> {
  const request = new AuthRequest({ ...client, usePKCE: true })
  const answer = await request.promptAsync(endpoints)
  if (CANCELLED.includes(answer.type)) return null
  if (answer.type === 'error' && answer.error?.code === 'access_denied') return null
  if (answer.type !== 'success') throw new Error(`The authorization ended: ${answer.type}`)
  return exchangeCodeAsync(
    {
      ...client,
      code: answer.params.code ?? '',
      extraParams: { code_verifier: request.codeVerifier ?? '' },
    },
    endpoints,
  )
}
