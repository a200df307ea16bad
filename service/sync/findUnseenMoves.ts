import type { EntityType } from '../../src/entities/EntityTypes'
import type { SyncMessage } from '../../src/sync/messages'
import type { Context } from '../context'
import type { Channel } from '../store/tables'
import { type Author, isService } from './publish'

interface Data {
  type?: string
  id?: string
  attributes?: { _id: string }
  patches?: { path: string; value?: unknown }[]
}

/** What others have deleted is there again when it comes back. */
const isHanging = ({ path, value }: { path: string; value?: unknown }): boolean =>
  path === '/parentId' || (path === '/deleted' && value === false)

/** Something that others have added, moved or restored, and the message that tells a client of it. */
interface Move {
  type?: string
  id: string
  number: number
  timestamp: SyncMessage['timestamp']
}

/** What a client is told of others. None join while its request is carried out, which may bring thousands of changes. */
export class OthersMoves {
  private moves: Move[] | null = null

  constructor(readonly channel: Channel) {}

  list(): Move[] {
    this.moves ??= readMoves(this.channel)
    return this.moves
  }
}

function readMoves({ clientId, messages, sequenceNumber }: Channel): Move[] {
  const before = sequenceNumber - messages.length
  return messages.flatMap((message, at) => {
    if (message.clientId === clientId || isService(message)) return []
    const { type, attributes, patches = [], ...data }: Data = message.data
    const id = attributes?._id ?? data.id
    const isHung = attributes || patches.some(isHanging)
    return id && isHung ? [{ type, id, number: before + at + 1, timestamp: message.timestamp }] : []
  })
}

/**
 * The branches of maps or items of whiteboards that others have added or moved without the author's device
 * having heard of it when this was done there.
 */
export function findUnseenMoves(
  { realtime }: Context,
  movedType: EntityType,
  { madeAt = '', othersMoves }: Author,
): Set<string> {
  if (!othersMoves) return new Set()
  const heard = realtime.getHeard(othersMoves.channel._id, madeAt)
  const unseen = othersMoves
    .list()
    .filter(
      ({ type, number, timestamp }) =>
        type === movedType && (heard === undefined ? timestamp > madeAt : number > heard),
    )
  return new Set(unseen.map(({ id }) => id))
}
