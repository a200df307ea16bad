import { isRefusal } from '../../../api/isRefusal'
import type { ApiResponse } from '../../../api/types'

/** Whether the service itself says nothing of what was asked for: neither gives it nor refuses it. */
export const isUnanswered = (response: ApiResponse): boolean =>
  !isRefusal(response) && (response.status !== 200 || response.body === null)
