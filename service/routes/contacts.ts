import { hasBlocked } from '../access/blocked'
import { people } from '../addressBook/people'
import { takeIdentity } from '../auth/identities'
import type { Context } from '../context'
import type { UserRecord } from '../entities/records'
import { mailInvitation } from '../entities/users'
import { denied, done, notFound, ok, Refusal } from '../http/answers'
import type { Call } from '../http/Call'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { countInvitations } from '../mails'
import { updateEntity } from '../sync/changes'
import { service } from '../sync/publish'

/** Nobody gets the same invitation again before that. */
const RESEND_AFTER = 3_600_000

function resendInvite(context: Context, { _id, contacts }: UserRecord, contactId: string): void {
  const { store, clock } = context
  const contact = contacts.find(({ userId }) => userId === contactId)
  const person = store.get('USER', contactId)
  if (contact?.status !== 'INVITE_SENT' || !person) throw notFound()
  if (clock.now() - Date.parse(contact.resentInviteAt ?? '') < RESEND_AFTER) {
    throw new Refusal(429, 'TOO_MANY_REQUESTS')
  }
  countInvitations(context, _id, 1)
  if (!hasBlocked(store, contactId, _id)) mailInvitation(context, person, _id)
  const patch = {
    op: 'UPDATE' as const,
    path: '/contacts/_p0/resentInviteAt',
    value: clock.timestamp(),
    _p0: { matchObject: { userId: contactId } },
  }
  updateEntity(context, 'USER', _id, [patch], service())
}

/** The user for whom the outside service was asked. */
function readState(call: Call): unknown {
  try {
    return (JSON.parse(call.query('state') ?? '') as { userId?: unknown } | null)?.userId
  } catch {
    return undefined
  }
}

export const contactRoutes = [
  route(
    'POST',
    '/api/v2/resend-invite',
    signedIn((call, context, user) => {
      resendInvite(context, user, call.text('userId'))
      return done
    }),
  ),
  route(
    'GET',
    '/google/get-google-contacts',
    signedIn((call, { store }, { _id }) =>
      store.get('ADDRESS_BOOK', _id)
        ? ok({ contacts: people })
        : ok({ authorizeUrl: `${call.origin}/auth/stand-in/google` }),
    ),
  ),
  // Nobody opens the address book of somebody else: the code counts only for who has asked for it.
  route(
    'GET',
    '/auth/google-contacts-callback',
    signedIn((call, context, { _id }) => {
      if (readState(call) !== _id) throw denied()
      if (!takeIdentity(context, 'google', call.query('code') ?? '')) throw denied()
      context.store.put('ADDRESS_BOOK', { _id })
      return ok({})
    }),
  ),
]
