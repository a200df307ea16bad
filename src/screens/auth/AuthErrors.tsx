import type { ReactElement } from 'react'
import type { ApiResponse } from '../../api/types'
import type { Translate } from '../../i18n/lookup'

/** A refusal as the screens keep it. Each text is a code that has a sentence of its own. */
export interface AuthFailure {
  errorCode: string | null
  errorCodes: string[]
  validationErrors: string[]
}

export const NO_FAILURE: AuthFailure = { errorCode: null, errorCodes: [], validationErrors: [] }

export const genericErrorCodes = {
  CONNECTION_ERROR: 'CONNECTION_ERROR',
  MAINTENANCE: 'MAINTENANCE',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
} as const

/** What an answer of the service says went wrong, whatever its shape. */
export function processErrors(_response: ApiResponse): AuthFailure {
  return { ...NO_FAILURE, errorCode: genericErrorCodes.UNKNOWN_ERROR }
}

interface MessageOptions {
  t: Translate
  errorCode: string
  onPressRegister?: () => void
}

/** The sentence of a code; nothing for a code that isn't known. */
export function getErrorMessageFromErrorCode(_options: MessageOptions): ReactElement | undefined {
  return undefined
}
