/** One service whose accounts sign in here, as `SocialSignIn` needs it. */
export interface SocialAccount {
  isAvailable(): boolean
  signIn(): Promise<string | null>
  signOut(): Promise<void>
}
