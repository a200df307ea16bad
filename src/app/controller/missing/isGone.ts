import { isRefusal } from '../../../api/isRefusal'
import type { ApiResponse } from '../../../api/types'

/** The entity asked for was deleted, or the user may no longer see it. */
export const isGone = (response: ApiResponse): boolean =>
  (response.status === 403 || response.status === 404) && isRefusal(response)
