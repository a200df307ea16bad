export interface Answer {
  status: number
  /** Sent as JSON. */
  body?: unknown
  /** Sent as they are, with their type. */
  content?: { type: string; bytes: Buffer | string; isDownload?: boolean }
  /** What a page may do; without it, nothing but show itself. */
  policy?: string
  /** Where the browser goes on. */
  location?: string
}

export const ok = (body: unknown): Answer => ({ status: 200, body })

export const done: Answer = { status: 204 }

export const redirect = (location: string): Answer => ({ status: 303, location })

/**
 * Thrown by handlers. Clients answer a 400 by loading everything again and a 401 by signing out, so
 * an ordinary refusal is a 403 or a 404.
 */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(code)
  }

  toAnswer(): Answer {
    return { status: this.status, body: { error: { code: this.code, ...this.details } } }
  }
}

export const notFound = () => new Refusal(404, 'NOT_FOUND')
export const denied = () => new Refusal(403, 'PERMISSION_DENIED')
export const badRequest = (message: string) => new Refusal(400, 'INVALID_REQUEST', { message })
