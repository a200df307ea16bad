import type { EntityType } from '../../src/entities/EntityTypes'
import type { Patch } from '../../src/entities/patchEngine'
import { hasBlocked } from '../access/blocked'
import { getReaders } from '../access/readers'
import { getView, isInProfile, whereabouts } from '../access/views'
import type { Context } from '../context'
import type { EntityRecord, UserRecord } from '../entities/records'
import { type Author, publish, service } from './publish'

/** Sends an entity, as each of them gets to see it, to users who lack it. */
export function publishNew(
  context: Context,
  type: EntityType,
  record: EntityRecord,
  userIds: Iterable<string>,
  author: Author,
): void {
  const byView = new Map<EntityRecord, string[]>()
  for (const id of userIds) {
    const view = getView(context.store, type, record, id)
    byView.set(view, [...(byView.get(view) ?? []), id])
  }
  for (const [attributes, ids] of byView) {
    publish(context, ids, author, 'CREATE_ENTITY', { type, attributes, version: 1 })
  }
}

/**
 * What these users see of a person by now. Clients that hold as much as a name pass over a new
 * entity, so it comes as a change, which brings its version along.
 */
export function publishProfile(
  context: Context,
  person: UserRecord,
  userIds: Iterable<string>,
): void {
  for (const userId of userIds) {
    const { _id: id, ...profile } = getView(context.store, 'USER', person, userId)
    const patches = Object.entries(profile).map(
      ([name, value]): Patch => ({ op: 'UPDATE', path: `/${name}`, value }),
    )
    publish(context, [userId], service(), 'UPDATE_ENTITY', { type: 'USER', id, patches })
  }
}

export function publishPatches(
  context: Context,
  type: EntityType,
  { _id, version }: EntityRecord,
  patches: Patch[],
  userIds: Iterable<string>,
  author: Author,
): void {
  publish(context, userIds, author, 'UPDATE_ENTITY', { type, id: _id, patches, version })
}

/** Has devices drop what goes on as it is for others: so its version doesn't rise. */
export function publishLoss(
  context: Context,
  type: EntityType,
  id: string,
  userIds: Iterable<string>,
): void {
  const patches = [{ op: 'UPDATE', path: '/deleted', value: true }]
  publish(context, userIds, service(), 'UPDATE_ENTITY', { type, id, patches })
}

/** Has everybody fetch a document in one piece, of which more has changed than is worth telling singly. */
export function publishContent(context: Context, type: 'PROJECT' | 'PAPER', id: string): void {
  const document = context.store.get(type, id)
  if (!document) return
  const readers = getReaders(context.store, type, document)
  publish(context, readers, service(), 'RELOAD_ENTITY', { type, id })
}

const getAttribute = ({ path }: Patch) => path.split('/')[1] ?? ''

export const isShown = (patch: Patch) => isInProfile(getAttribute(patch))

/** Others hear only of changes to the profile, in versions of its own. */
export function publishUserPatches(
  context: Context,
  user: UserRecord,
  patches: Patch[],
  readers: Set<string>,
  author: Author,
): void {
  publishPatches(context, 'USER', user, patches, [user._id], author)
  const shown = patches.filter(isShown)
  if (shown.length === 0) return
  const others = [...readers].filter((id) => id !== user._id)
  const isBlocked = (id: string) => hasBlocked(context.store, user._id, id)
  const profile = { ...user, version: user.profileVersion }
  const send = (sent: Patch[], userIds: string[]) =>
    publishPatches(context, 'USER', profile, sent, userIds, author)
  send(
    shown,
    others.filter((id) => !isBlocked(id)),
  )
  send(
    shown.filter((patch) => !whereabouts.includes(getAttribute(patch))),
    others.filter(isBlocked),
  )
}
