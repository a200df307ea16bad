import type { EntityType } from '../../../src/entities/EntityTypes'
import { getAttributeName, type Patch } from '../../../src/entities/patchEngine'
import type { CommentRecord } from '../../../src/models/attributeTypes'
import type { Clock, Context } from '../../context'
import { describeCreator } from '../../entities/creator'
import type { EntityRecord } from '../../entities/records'
import { publish, service } from '../publish'

/** By so much the clocks of devices may be ahead. */
const GRACE = 60_000

/** Whatever seemed to come from later would hide what really does. */
export function readTime(clock: Clock, value: unknown): string {
  const time = typeof value === 'string' ? Date.parse(value) : Number.NaN
  return time < clock.now() + GRACE ? new Date(time).toISOString() : clock.timestamp()
}

/** Readers who don't hold the writer of a comment see the name and the portrait that came with it. */
function signComment({ store }: Context, comment: unknown, userId: string): unknown {
  const { addedByObject } = (comment ?? {}) as Partial<CommentRecord>
  if (!addedByObject) return comment
  return {
    ...(comment as CommentRecord),
    addedByObject: describeCreator(store.get('USER', userId)),
  }
}

export const signComments = (context: Context, patches: Patch[], userId: string): Patch[] =>
  patches.map((patch) =>
    patch.op === 'ADD' && getAttributeName(patch) === 'comments'
      ? { ...patch, value: signComment(context, patch.value, userId) }
      : patch,
  )

/**
 * When a comment was written and when its user was there, where the device's clock is ahead: the one would stand
 * below all later ones, the other would seem to be there for ever. The time of a comment comes as a patch of its
 * own, which its writer can be told.
 */
export function mendTimes({ clock }: Context, patches: Patch[]): Patch[] {
  const isAhead = (time: unknown) =>
    typeof time === 'string' && Date.parse(time) >= clock.now() + GRACE
  const value = clock.timestamp()
  return patches.flatMap((patch): Patch[] => {
    if (patch.path === '/lastActiveAt' && isAhead(patch.value)) return [{ ...patch, value }]
    const { _id, addedAt } = (patch.value ?? {}) as Partial<CommentRecord>
    const isComment = patch.op === 'ADD' && getAttributeName(patch) === 'comments'
    if (!isComment || !isAhead(addedAt)) return [patch]
    const _p0 = { matchObject: { _id } }
    return [patch, { op: 'UPDATE', path: '/comments/_p0/addedAt', value, _p0 }]
  })
}

/** What clients send of a new entity for themselves, and the service knows better. */
export function getDecided(
  context: Context,
  type: EntityType,
  given: Record<string, unknown>,
  userId: string,
) {
  const { store, clock } = context
  const { comments } = given
  return {
    createdAt: readTime(clock, given.createdAt),
    ...('createdByObject' in given && {
      createdByObject: describeCreator(store.get('USER', userId)),
    }),
    ...(Array.isArray(comments) && {
      comments: comments.map((each) => signComment(context, each, userId)),
    }),
    ...(type === 'TASK' && { completedBy: null }),
    ...(type === 'DISCUSSION' && {
      parentId: null,
      // Files come afterwards, and only groups have a name: neither is to reach who has blocked the user.
      attachments: [],
      ...(given.type === 'ONE_TO_ONE' && { name: null }),
      lastDiscussionMessageCreatedAt: null,
      lastSeenDiscussionMessageCreatedAts: {},
    }),
  }
}

/** A device would go on with what it has sent, so it hears what has become of its time and of odd values. */
export function tellDecided(
  context: Context,
  type: EntityType,
  record: EntityRecord,
  { createdAt = record.createdAt }: Partial<EntityRecord>,
  mended: readonly string[],
): void {
  const changed = createdAt === record.createdAt ? mended : ['createdAt', ...mended]
  if (changed.length === 0) return
  const patches = changed.map((name) => ({ op: 'UPDATE', path: `/${name}`, value: record[name] }))
  const data = { type, id: record._id, patches }
  publish(context, [record.createdBy as string], service(), 'UPDATE_ENTITY', data)
}
