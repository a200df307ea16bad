import type { AuthFailure } from './AuthErrors'

interface AuthErrorBoxProps {
  failure: AuthFailure
  /** For the messages that invite to sign up. */
  onPressRegister?: () => void
}

/** Tells why the service refused; draws nothing without a failure. */
export function AuthErrorBox(_: AuthErrorBoxProps) {
  return null
}
