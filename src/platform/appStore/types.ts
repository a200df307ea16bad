/** Where the platform's users get their apps. */
export interface AppStore {
  readonly name: 'Play Store' | 'App Store'
  /** Shows the page of this app; rejects when the device can't. */
  openPage(): Promise<void>
}
