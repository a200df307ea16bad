import type { ApiResponse, ErrorBody } from './types'

/** Outside services whose failures the caller explains to the user itself. */
export const HANDLED_THIRD_PARTY_SERVICES: readonly string[] = ['EVERNOTE']

/** The `error` record of a failed answer, or nothing when the answer holds none. */
export function readError(response: ApiResponse): ErrorBody['error'] | null {
  const { body } = response
  if (body === null || typeof body !== 'object' || !('error' in body)) return null
  const { error } = body
  return error !== null && typeof error === 'object' ? error : null
}
