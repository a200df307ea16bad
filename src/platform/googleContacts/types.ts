/** The user's Google contacts, which the service reads once the user has agreed to it here. */
export interface GoogleContacts {
  /** Whether this build can ask for them. */
  isAvailable(): boolean
  /** Gives the code by which the service gets to them, or null when the user cancels. */
  authorize(): Promise<string | null>
}
