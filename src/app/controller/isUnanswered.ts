import { isFailure } from '../../api/isFailure'
import type { ApiResponse } from '../../api/types'

/** A failure of which the service itself says nothing, or only that it is out of service. */
export const isUnanswered = (response: ApiResponse): boolean =>
  isFailure(response) && (response.status === 503 || !response.body)
