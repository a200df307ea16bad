import type { EntityType } from '../../src/entities/EntityTypes'
import type { Context } from '../context'
import { indexes } from '../store/indexes'
import { type Author, isService } from './publish'

interface Data {
  type?: string
  id?: string
  attributes?: { _id: string }
  patches?: { path: string }[]
}

/**
 * The branches of maps or items of whiteboards that others have added or moved without the author's device
 * having heard of it when this was done there.
 */
export function findUnseenMoves(
  { store, realtime }: Context,
  movedType: EntityType,
  author: Author,
): Set<string> {
  const { userId, clientId, madeAt = '' } = author
  const channels = store.find(indexes.channelsOfClient, clientId)
  const channel = channels.find((each) => each.userId === userId)
  if (!channel) return new Set()
  const { _id, messages, sequenceNumber } = channel
  const heard = realtime.getHeard(_id, madeAt)
  const before = sequenceNumber - messages.length
  const news = messages.filter(({ timestamp }, at) =>
    heard === undefined ? timestamp > madeAt : before + at + 1 > heard,
  )
  const ids = news.flatMap((message) => {
    if (message.clientId === clientId || isService(message)) return []
    const { type, id, attributes, patches = [] }: Data = message.data
    const isHung = attributes || patches.some(({ path }) => path === '/parentId')
    return type === movedType && isHung ? [attributes?._id ?? id] : []
  })
  return new Set(ids.filter((id) => id !== undefined))
}
