import { ApiCommon } from '../api/ApiCommon'
import { readError } from '../api/errorBody'
import type { ApiResponse } from '../api/types'

/**
 * What the server's answer to a batch means for its messages:
 * - accepted: it has taken them all
 * - refused: it won't take at least one of them, whenever it is sent
 * - unregistered: it doesn't know this client, which is about to register again
 * - signedOut: nothing can be sent until the next sign-in
 * - failed: they are to be sent again later
 */
export type Verdict = 'accepted' | 'refused' | 'unregistered' | 'signedOut' | 'failed'

const { Errors } = ApiCommon

export function judge(response: ApiResponse): Verdict {
  if (response.status === 204) return 'accepted'
  if (response.status === 401) return 'signedOut'
  if (response.status !== 400) return 'failed'
  switch (readError(response)?.code) {
    case Errors.CLIENT_NOT_REGISTERED:
    case Errors.CLIENT_NOT_REGISTERED_OR_CLIENT_CONCURRENTLY_SYNCING:
      return 'unregistered'
    // The app is too old, not the messages: they wait for the update.
    case Errors.MIN_VERSION:
      return 'failed'
    default:
      return 'refused'
  }
}
