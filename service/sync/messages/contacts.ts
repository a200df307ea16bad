import type { EntityAttributes } from '../../../src/entities/BaseModel'
import { PatchBuilder } from '../../../src/entities/PatchBuilder'
import type { Patch } from '../../../src/entities/patchEngine'
import type { Context } from '../../context'
import type { Contact } from '../../entities/records'
import { findOrInvite, isEmail, normalizeEmail } from '../../entities/users'
import { badRequest, denied } from '../../http/answers'
import { countInvitations } from '../../mails'
import { indexes } from '../../store/indexes'
import { updateEntity } from '../changes'
import { type Author, service } from '../publish'

export function addContacts(
  context: Context,
  { emails }: Record<string, unknown>,
  author: Author,
): void {
  if (!Array.isArray(emails)) throw badRequest('"emails" has to be a list.')
  // Anonymous visitors have nobody to write to.
  if (context.store.get('USER', author.userId)?.status === 'ANON') throw denied()
  const addresses = emails.map((email) => String(email)).filter((email) => isEmail(email.trim()))
  for (const id of findByAddress(context, addresses, author.userId).values()) {
    acceptInvitation(context, author.userId, id)
    getInTouch(context, author.userId, id)
  }
}

/** Two may have invited each other, neither knowing of it yet. */
function acceptInvitation(context: Context, userId: string, contactId: string): void {
  const contacts = context.store.get('USER', userId)?.contacts
  const held = contacts?.find((contact) => contact.userId === contactId)
  if (held?.status !== 'INVITE_RECEIVED' || held.blockedBy) return
  const patches = new PatchBuilder<EntityAttributes>()
  patches.updateByObject('contacts', { userId: contactId }, 'status', 'CURRENT')
  updateEntity(context, 'USER', userId, patches.getPatches(), service())
}

/** The ids of the people with these addresses. Those whom nobody knows yet get a mail. */
export function findByAddress(
  context: Context,
  addresses: readonly string[],
  userId: string,
): Map<string, string> {
  const { store } = context
  const contacts = store.get('USER', userId)?.contacts ?? []
  const isInvited = (email: string) => {
    const id = store.find(indexes.usersByEmail, email)[0]?._id
    return contacts.some((contact) => contact.userId === id && contact.status !== 'SUGGESTED')
  }
  const strangers = [...new Set(addresses.map(normalizeEmail))].filter((each) => !isInvited(each))
  countInvitations(context, userId, strangers.length)
  return new Map(addresses.map((address) => [address, findOrInvite(context, address, userId)]))
}

/** The other one can then accept the user, or block them. */
export function getInTouch(context: Context, userId: string, contactId: string): void {
  if (contactId === userId) return
  addContact(context, userId, contactId, 'INVITE_SENT')
  addContact(context, contactId, userId, 'INVITE_RECEIVED')
}

/** Adds the entry unless there is one; a mere suggestion becomes what it now is. */
export function addContact(
  context: Context,
  userId: string,
  contactId: string,
  status: Contact['status'],
): void {
  const contacts = context.store.get('USER', userId)?.contacts
  const held = contacts?.find((contact) => contact.userId === contactId)
  if (!contacts || (held && held.status !== 'SUGGESTED')) return
  const matchObject = { userId: contactId }
  const patch: Patch = held
    ? { op: 'UPDATE', path: '/contacts/_p0/status', value: status, _p0: { matchObject } }
    : {
        op: 'ADD',
        path: '/contacts/_p0',
        value: { userId: contactId, status },
        _p0: { push: true, matchObject },
      }
  updateEntity(context, 'USER', userId, [patch], service(userId))
}
