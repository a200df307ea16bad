/** A text or a file that another app has handed over. */
export interface ShareItem {
  content?: string
  /** Where the app can read the file. */
  uri?: string
  name?: string
  type?: string
  size: number
}

export interface IncomingShare {
  shareType: 'TEXT' | 'FILE'
  /** Of the share as a whole. */
  mimeType?: string
  /** In the order of the other app. */
  data: ShareItem[]
}

export interface IncomingShares {
  /** What the app was started with, or null. Each share is given once. */
  getInitialShare(): Promise<IncomingShare | null>
  /** Reports what reaches the running app. Returns what ends that. */
  listen(onShare: (share: IncomingShare) => void): () => void
}
