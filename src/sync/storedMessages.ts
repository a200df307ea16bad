import { warn } from '../log'
import type { QueuedMessage } from './messages'
import { isRecord } from './readInbound'

/** A document of the queue file. Files of earlier versions carry a row number beside the message. */
export type StoredMessage = QueuedMessage & { rowId?: number }

const time = (message: StoredMessage) => new Date(message.timestamp).getTime()

/** Without a type and its data a message can neither be sent nor shown. */
function isReadable({ _id, type, data }: StoredMessage): boolean {
  const isMessage = typeof type === 'string' && isRecord(data)
  if (isMessage && (type !== 'CREATE_ENTITY' || isRecord(data.attributes))) return true
  warn('OMM: skipping an unreadable message', _id)
  return false
}

/**
 * The stored messages in the order in which the user made them, which is the order of the file:
 * their timestamps jump when the device's clock, or what is known of the server's, is corrected.
 * Earlier versions kept no order in the file; their messages go first, by time and row number.
 */
export function inOrderOfMaking(stored: StoredMessage[]): QueuedMessage[] {
  const documents = stored.filter(isReadable)
  const isEarlier = (document: StoredMessage) => document.rowId !== undefined
  const earlier = documents
    .filter(isEarlier)
    .sort((a, b) => time(a) - time(b) || (a.rowId ?? 0) - (b.rowId ?? 0))
  const current = documents.filter((document) => !isEarlier(document))
  return [...earlier, ...current].map(({ rowId: _, ...message }) => message)
}
