import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import type { Context } from '../../context'
import type { Contact, UserRecord } from '../../entities/records'
import { type Change, updateEntity } from '../changes'
import { addContact } from '../messages/contacts'
import { service } from '../publish'

/** Accepted, invited and blocked are things between two: the other side's entry follows. */
export function keepContacts(context: Context, { type, before, after }: Change): void {
  if (type !== 'USER' || !before || before.contacts === after.contacts) return
  const old = new Map((before as UserRecord).contacts.map((contact) => [contact.userId, contact]))
  for (const contact of (after as UserRecord).contacts) {
    const earlier = old.get(contact.userId)
    if (earlier) follow(context, after._id, earlier, contact)
  }
}

function follow(context: Context, userId: string, earlier: Contact, contact: Contact): void {
  const { store } = context
  if (earlier.status === 'SUGGESTED' && contact.status === 'INVITE_SENT') {
    addContact(context, contact.userId, userId, 'INVITE_RECEIVED')
  }
  const other = store.get('USER', contact.userId)?.contacts.find((each) => each.userId === userId)
  if (!other) return
  const patches = new PatchBuilder()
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
