import type { ApiResponse } from '../api/types'
import { warn } from '../log'
import type { InboundMessage } from './messages'

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  value !== null && typeof value === 'object' && !Array.isArray(value)

/**
 * Reads one message as the real-time channel or the server gives it; null when it has no number.
 * A numbered message that can't be understood keeps its place with a type that nobody acts on:
 * without it, every later message would wait for ever.
 */
export function readInboundMessage(value: unknown): InboundMessage | null {
  if (!isRecord(value) || !Number.isInteger(value.sequenceNumber)) {
    warn('INB: Dropped a message without a sequence number')
    return null
  }
  const message = value as unknown as InboundMessage
  if (message.partial === true) return message
  if (typeof message.type === 'string' && isRecord(message.data)) return message
  warn('INB: Unreadable message', message.sequenceNumber)
  return { ...message, type: 'UNREADABLE', data: {} }
}

/** The messages in the answer to a request for missed messages. */
export function readInboundMessages({ body }: ApiResponse): InboundMessage[] {
  const messages = isRecord(body) && Array.isArray(body.messages) ? body.messages : []
  return messages.map(readInboundMessage).filter((message) => message !== null)
}
