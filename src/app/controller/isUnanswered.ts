import type { ApiResponse } from '../../api/types'

/** Nobody answered, or something on the way to the service did. */
export const isUnanswered = ({ status, body }: ApiResponse): boolean =>
  status === 0 || (status >= 500 && !body)
