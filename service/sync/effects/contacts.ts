import type { EntityAttributes } from '../../../src/entities/BaseModel'
import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import type { Context } from '../../context'
import type { Assignment, Contact, TaskRecord, UserRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import { amend } from '../amend'
import { type Change, updateEntity } from '../changes'
import { addContact } from '../messages/contacts'
import { service } from '../publish'
import { publishWhereabouts } from '../publishEntity'

/** Accepted, invited and blocked are things between two: the other side's entry follows. */
export function keepContacts(context: Context, { type, before, after }: Change): void {
  if (type !== 'USER' || !before || before.contacts === after.contacts) return
  const old = new Map((before as UserRecord).contacts.map((contact) => [contact.userId, contact]))
  for (const contact of (after as UserRecord).contacts) {
    const earlier = old.get(contact.userId)
    if (!earlier) continue
    follow(context, after._id, earlier, contact)
    const isBlocked = contact.blockedBy === after._id
    if (isBlocked === (earlier.blockedBy === after._id)) continue
    if (isBlocked) takeBackTasks(context, after._id, contact.userId)
    publishWhereabouts(context, after as UserRecord, [contact.userId])
  }
}

/** Lists of people begin with those whom the user had to do with last. */
export function noteGivenTask(context: Context, { type, before, after, author }: Change): void {
  const user = context.store.get('USER', author.userId)
  if (type !== 'TASK' || !user || before?.assigned === after.assigned) return
  const held = new Set((before as TaskRecord | null)?.assigned.map(({ userId }) => userId))
  const given = new Set((after as TaskRecord).assigned.map(({ userId }) => userId))
  const patches = new PatchBuilder<EntityAttributes>()
  for (const { userId } of user.contacts) {
    if (held.has(userId) || !given.has(userId)) continue
    const now = context.clock.timestamp()
    patches.updateByObject('contacts', { userId }, 'lastInteractedAt', now)
  }
  if (!patches.empty()) updateEntity(context, 'USER', user._id, patches.getPatches(), service())
}

/** Whoever breaks off contact has nothing to do for the other any more, nor the other for them. */
function takeBackTasks(context: Context, userId: string, otherId: string): void {
  const isBetween = (assignment: Assignment) =>
    (assignment.userId === userId && assignment.byUserId === otherId) ||
    (assignment.userId === otherId && assignment.byUserId === userId)
  for (const task of context.store.find(indexes.tasksOfUser, userId)) {
    if (task.deleted || !task.assigned.some(isBetween)) continue
    const assigned = task.assigned.filter((assignment) => !isBetween(assignment))
    amend(context, 'TASK', task._id, { assigned })
  }
}

function follow(context: Context, userId: string, earlier: Contact, contact: Contact): void {
  const { store } = context
  if (earlier.status === 'SUGGESTED' && contact.status === 'INVITE_SENT') {
    addContact(context, contact.userId, userId, 'INVITE_RECEIVED')
  }
  const other = store.get('USER', contact.userId)?.contacts.find((each) => each.userId === userId)
  if (!other) return
  const patches = new PatchBuilder<EntityAttributes>()
  if (contact.status === 'CURRENT' && other.status !== 'CURRENT') {
    patches.updateByObject('contacts', { userId }, 'status', 'CURRENT')
  }
  const blockedBy = contact.blockedBy ?? null
  if (blockedBy !== (earlier.blockedBy ?? null) && blockedBy !== (other.blockedBy ?? null)) {
    patches.updateByObject('contacts', { userId }, 'blockedBy', blockedBy)
  }
  if (!patches.empty()) {
    updateEntity(context, 'USER', contact.userId, patches.getPatches(), service())
  }
}
