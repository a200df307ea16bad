import type { ApiResponse } from '../../api/types'

/** The entity asked for was deleted, or the user may no longer see it. */
export const isGone = ({ status }: ApiResponse): boolean => status === 403 || status === 404
