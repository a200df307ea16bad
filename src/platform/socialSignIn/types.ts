export type Provider = 'google' | 'facebook' | 'microsoft'

/** Signing in with the accounts of other services. */
export interface SocialSignIn {
  /** Whether this build can do it with that service. */
  isAvailable(provider: Provider): boolean
  /** Asks the user there. Gives the account's access token, or null when the user cancels. */
  signIn(provider: Provider): Promise<string | null>
  /** So that the next sign-in asks for the account again. */
  signOut(provider: Provider): Promise<void>
}
