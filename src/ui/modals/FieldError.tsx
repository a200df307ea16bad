import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { useSpokenError } from '../kit/messages/useSpokenError'
import { modalStyles } from './modalStyles'

interface FieldErrorProps {
  /** By which its field names it. */
  id?: string
  /** Where the field begins, from the dialog's edge. */
  indent?: number
  children: ReactNode
}

/** Why a field is refused, right under it. */
export function FieldError({ id, indent = 0, children }: FieldErrorProps) {
  useSpokenError(children)
  if (!children) return null
  return (
    <Text
      id={id}
      role="alert"
      style={[modalStyles.errorMessage, indent > 0 && { marginStart: indent }]}
    >
      {children}
    </Text>
  )
}
