import { ApiCommon } from '../api/ApiCommon'
import { readError } from '../api/errorBody'
import type { ApiResponse } from '../api/types'

/**
 * What the server's answer to a batch means for its messages:
 * - accepted: it has taken them all
 * - refused: it won't take at least one of them, whenever it is sent
 * - unregistered: it doesn't know this client, which is about to register again
 * - signedOut: nothing can be sent until the next sign-in
 * - tooLarge: something on the way takes only smaller batches
 * - tooSlow: there was no time for all of it, and less is to be sent later
 * - failed: they are to be sent again later
 */
export type Verdict =
  'accepted' | 'refused' | 'unregistered' | 'signedOut' | 'tooLarge' | 'tooSlow' | 'failed'

const { Errors } = ApiCommon

const VERDICTS: Record<number, Verdict> = {
  204: 'accepted',
  401: 'signedOut',
  408: 'tooSlow',
  413: 'tooLarge',
  504: 'tooSlow',
}

/** A lost connection fails sooner; a call that stays without an answer for so long is given up. */
const LONG_WAIT = 30_000

export function judge(response: ApiResponse, duration: number): Verdict {
  if (response.status === 0 && duration >= LONG_WAIT) return 'tooSlow'
  if (response.status !== 400) return VERDICTS[response.status] ?? 'failed'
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
