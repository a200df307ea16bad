import type { ReactElement } from 'react'
import { useId } from 'react'
import { StyleSheet, Text } from 'react-native'
import { readError } from '../../../api/errorBody'
import type { ApiResponse } from '../../../api/types'
import type { Translate } from '../../../i18n/lookup'
import { parseNumberedTags } from '../../../i18n/numberedTags'
import { useSpokenError } from '../../../ui/kit/messages/useSpokenError'
import { typography } from '../../../ui/kit/typography'
import { LinkRun } from '../../../ui/markup/LinkRun'
import { authMessages } from './authMessages'

/** A refusal as the screens keep it. Each text is a code that has a sentence of its own. */
export interface AuthFailure {
  errorCode: string | null
  errorCodes: string[]
  validationErrors: string[]
}

export const NO_FAILURE: AuthFailure = { errorCode: null, errorCodes: [], validationErrors: [] }

/** What we say ourselves when the answer has no code. */
export const genericErrorCodes = {
  CONNECTION_ERROR: 'CONNECTION_ERROR',
  MAINTENANCE: 'MAINTENANCE',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
} as const

const GENERIC_CODES = new Map<number, string>([
  [0, genericErrorCodes.CONNECTION_ERROR],
  [503, genericErrorCodes.MAINTENANCE],
])

const keepTexts = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : []

/** What an answer of the service says went wrong, whatever its shape. */
export function processErrors(response: ApiResponse): AuthFailure {
  const error = readError(response)
  if (typeof error?.code !== 'string') {
    return {
      ...NO_FAILURE,
      errorCode: GENERIC_CODES.get(response.status) ?? genericErrorCodes.UNKNOWN_ERROR,
    }
  }
  return {
    errorCode: error.code,
    errorCodes: keepTexts(error.errorCodes),
    validationErrors: keepTexts(error.validationErrors),
  }
}

interface MessageOptions {
  t: Translate
  errorCode: string
  onPressRegister?: () => void
}

/** The sentence of a code; nothing for a code that isn't known. */
export function getErrorMessageFromErrorCode({
  t,
  errorCode,
  onPressRegister,
}: MessageOptions): ReactElement | undefined {
  const message = Object.hasOwn(authMessages, errorCode) ? authMessages[errorCode] : undefined
  if (!message) return undefined
  const { text, values } = typeof message === 'string' ? { text: message } : message
  return <AuthMessage text={t(text, values)} onPressRegister={onPressRegister} />
}

function AuthMessage({ text, onPressRegister }: { text: string; onPressRegister?: () => void }) {
  const pieces = parseNumberedTags(text)
  const words = pieces.flatMap((piece) => (typeof piece === 'string' ? piece : piece.pieces))
  const id = useId()
  useSpokenError(words.join(''), id)
  return (
    <Text id={id} style={styles.message}>
      {pieces.map((piece) =>
        typeof piece === 'string' ? (
          piece
        ) : (
          <LinkRun key="link" style={styles.link} onPress={() => onPressRegister?.()}>
            {piece.pieces.join('')}
          </LinkRun>
        ),
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  message: { ...typography.body2, flexShrink: 1, color: '#a94442' },
  link: { fontWeight: '700', color: '#3c8ff7' },
})
