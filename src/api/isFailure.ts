import type { ApiResponse } from './types'

/** Whether what was asked for may still be there: no answer came, or the service itself has failed. */
export function isFailure(answer: unknown): boolean {
  const { status } = (answer ?? {}) as Partial<ApiResponse>
  return status !== undefined && (status === 0 || status >= 500)
}
