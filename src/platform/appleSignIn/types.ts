import type { ComponentType } from 'react'

export interface AppleCredential {
  /** Names and e-mail address only come with a user's first authorization. */
  givenName: string | null
  familyName: string | null
  email: string | null
  authorizationCode: string | null
  user: string
}

export interface AppleButtonProps {
  type: 'login' | 'sign-up'
  onPress: () => void
}

/** The device's own Sign in with Apple. */
export interface AppleSignIn {
  isSupported(): Promise<boolean>
  /** Asks for the user's name and e-mail address. Rejects when the user cancels. */
  authorize(): Promise<AppleCredential>
  /** The system's button, which may not look otherwise. */
  Button: ComponentType<AppleButtonProps>
}
