export interface FileTransfer {
  /** A signed address, which takes the file with a PUT and wants no other headers. */
  url: string
  /** Where the file lies on the device, or the file itself. */
  file: string | Blob
  contentType: string
  size: number
  /** Milliseconds without progress after which the transfer is given up. */
  longestSilence: number
}

export interface TransferEvents {
  onProgress(loaded: number, total: number): void
  /** Runs once with the status of the answer, 0 for none, and never before `sendFile` returns. */
  onEnd(status: number): void
}

/**
 * Sends a whole file. After `abort` no event comes. Once it has arrived, a copy that was made for the app when the
 * file was picked or shared is gone.
 */
export type SendFile = (transfer: FileTransfer, events: TransferEvents) => { abort(): void }
