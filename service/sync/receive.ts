import type { SyncResult } from '../../src/sync/messages'
import type { Context } from '../context'
import { badRequest, Refusal } from '../http/answers'
import { indexes } from '../store/indexes'
import type { Channel } from '../store/tables'
import { OthersMoves } from './findUnseenMoves'
import { isOvertaken } from './isOvertaken'
import { handlers } from './messages'
import { service } from './publish'
import { noteClientHeard } from './takenNotes'

type Fields = Record<string, unknown>

export interface ReceivedMessage {
  _id: string
  type: string
  data: Fields
  timestamp?: string
}

/**
 * Applies a batch of a client's messages in order, each at most once however often it comes. One
 * that can't be applied changes nothing and leaves the others alone. All of it is one transaction,
 * so the client gets its own changes back and right after them the results.
 */
export function receiveMessages(context: Context, channel: Channel, body: Fields): void {
  const messages = readMessages(body)
  const { store, clock } = context
  store.transaction(() => {
    noteClientHeard(context, channel.clientId)
    const othersMoves = new OthersMoves(channel)
    const results = messages.map((message, at) =>
      handleOnce(context, message, othersMoves, () => messages.slice(at + 1)),
    )
    const { messageId, clientId } = service()
    store.publish([channel._id], {
      _id: messageId,
      clientId,
      type: 'SYNC_RESULTS',
      timestamp: clock.timestamp(),
      data: { results },
    })
  })
}

export function findChannel({ store }: Context, userId: string, clientId: string) {
  return store.find(indexes.channelsOfUser, userId).find((each) => each.clientId === clientId)
}

function readMessages({ messages }: Fields): ReceivedMessage[] {
  if (!Array.isArray(messages)) throw badRequest('"messages" has to be a list.')
  return messages.map((message: Partial<ReceivedMessage> | null, at) => {
    const { _id, type, data, timestamp } = message ?? {}
    if (typeof _id !== 'string' || _id === '') throw badRequest(`Message ${at} lacks its "_id".`)
    const madeAt = typeof timestamp === 'string' ? timestamp : undefined
    return { _id, type: String(type), data: isFields(data) ? data : {}, timestamp: madeAt }
  })
}

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

function handleOnce(
  context: Context,
  message: ReceivedMessage,
  othersMoves: OthersMoves,
  getLater: () => ReceivedMessage[],
): SyncResult {
  const { store } = context
  const messageId = message._id
  const handled = store.get('HANDLED', messageId)
  if (handled) return { messageId, status: handled.status }
  const status = handle(context, message, othersMoves, getLater)
  store.put('HANDLED', { _id: messageId, status })
  return { messageId, status }
}

function handle(
  context: Context,
  message: ReceivedMessage,
  othersMoves: OthersMoves,
  getLater: () => ReceivedMessage[],
): number {
  const { _id, type, data, timestamp: madeAt } = message
  const { userId, clientId } = othersMoves.channel
  const author = { userId, clientId, messageId: _id, madeAt, othersMoves }
  try {
    const handler = Object.hasOwn(handlers, type) ? handlers[type] : undefined
    if (!handler) throw badRequest(`Messages of the type "${type}" are not known.`)
    if (isOvertaken(context, message, getLater, author)) throw new Refusal(409, 'OVERTAKEN')
    context.store.transaction(() => handler(context, data, author))
    return 200
  } catch (error) {
    const isRefusal = error instanceof Refusal
    const reason = isRefusal ? `${error.code} ${error.details.message ?? ''}` : error
    context.log(`SYNC: ${type} ${_id} not applied: ${reason}`)
    return isRefusal ? error.status : 500
  }
}
