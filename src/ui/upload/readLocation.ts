import { readError } from '../../api/errorBody'
import type { ApiResponse } from '../../api/types'

interface LocationAnswer {
  location?: { authorizedUrl: string; url: string }
  isTooLarge?: boolean
  uploadByteLimit?: number
}

/** An answer that lacks one of the two addresses is as good as none. */
export function readLocation(response: ApiResponse): LocationAnswer {
  const { authorizedUrl, url } = (response.body ?? {}) as Record<string, unknown>
  if (response.status === 200 && typeof authorizedUrl === 'string' && typeof url === 'string') {
    return { location: { authorizedUrl, url } }
  }
  const error = readError(response)
  return error?.code === 'FILESIZE_TOO_LARGE'
    ? { isTooLarge: true, uploadByteLimit: error.uploadByteLimit }
    : {}
}
