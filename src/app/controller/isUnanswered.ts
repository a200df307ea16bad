import type { ApiResponse } from '../../api/types'

/** Nobody answered, or something on the way to the service did, or it says that it is out of service. */
export const isUnanswered = ({ status, body }: ApiResponse): boolean =>
  status === 0 || status === 503 || (status >= 500 && !body)
