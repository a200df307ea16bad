export interface HttpRequest {
  method: string
  url: string
  headers: Record<string, string>
  body?: string
  /** What is wanted of the answer: its text, or its raw bytes ('blob'). */
  responseType?: 'text' | 'blob'
}

/** How a transfer ended. Status 0: no answer came. */
export interface HttpResult {
  status: number
  text?: string
  bytes?: Uint8Array
}

export interface HttpTransfer {
  /** Ends a running transfer at once with status 0. */
  abort(): void
}

/**
 * Sends one request. `onEnd` runs exactly once, never before `sendHttp` has returned; `onBytes` each
 * time that a part of the request has gone out or a part of the answer has come.
 */
export type SendHttp = (
  request: HttpRequest,
  onEnd: (result: HttpResult) => void,
  onBytes?: () => void,
) => HttpTransfer
