import { readError } from '../../../api/errorBody'
import type { ApiResponse } from '../../../api/types'

type SignInAnswer =
  | { kind: 'signedIn'; authToken: string }
  /** A code is asked for, from an app or a text message. */
  | { kind: 'secondFactor'; factor: string }
  | { kind: 'refused' }

/** The token that an answer brings, if it brings one. */
export function readAuthToken({ body }: ApiResponse): string | undefined {
  const token = (body as { authToken?: unknown } | null)?.authToken
  return typeof token === 'string' ? token : undefined
}

/** What the service says to a sign-in. Who hasn't finished signing up is signed in to do so. */
export function readSignIn(response: ApiResponse): SignInAnswer {
  const isAccepted = response.status === 200 || readError(response)?.code === 'INCOMPLETE_SIGNUP'
  if (!isAccepted) return { kind: 'refused' }
  const factor = (response.body as { twoFactorAuthFactor?: unknown } | null)?.twoFactorAuthFactor
  if (typeof factor === 'string') return { kind: 'secondFactor', factor }
  const authToken = readAuthToken(response)
  return authToken === undefined ? { kind: 'refused' } : { kind: 'signedIn', authToken }
}
