/** Addresses that lead into the app. */
export interface Links {
  /** The address that started the app, or null when the user just opened it. */
  getLaunchUrl(): Promise<string | null>
  /** Reports each address that reaches the running app. Returns what ends that. */
  listen(onUrl: (url: string) => void): () => void
}
