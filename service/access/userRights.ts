import type { Patch } from '../../src/entities/patchEngine'
import type { Contact, EntityRecord } from '../entities/records'

/** Attributes of the own user record that follow from the account. */
const decidedElsewhere = new Set([
  'email',
  'status',
  'deleted',
  'signupStep',
  'defaultPermissions',
  'tovraPartnerId',
  'resellerId',
  'earlyAdopterType',
  'beta',
  'evernoteStatus',
])

/** Which status a user may give a contact, from which one. */
const steps: Record<string, Contact['status']> = {
  SUGGESTED: 'INVITE_SENT',
  INVITE_RECEIVED: 'CURRENT',
}

/** People change only their own record, and of it not what the service vouches for. */
export function mayPatchUser(user: EntityRecord, patch: Patch, userId: string): boolean {
  const [, attribute = '', , field = ''] = patch.path.split('/')
  if (user._id !== userId || decidedElsewhere.has(attribute)) return false
  return attribute !== 'contacts' || mayPatchContact(user, patch, field)
}

function mayPatchContact(user: EntityRecord, { value, _p0 }: Patch, field: string): boolean {
  // Until they have confirmed their address, nobody knows who they are.
  if (user.signupStep) return false
  const contactId = _p0?.matchObject?.userId
  const contact = (user.contacts as Contact[]).find((each) => each.userId === contactId)
  if (!contact) return false
  if (field === 'status') return value === contact.status || value === steps[contact.status]
  if (field !== 'blockedBy') return !['', 'userId', 'resentInviteAt'].includes(field)
  const isFree = !contact.blockedBy || contact.blockedBy === user._id
  return isFree && (value === null || value === user._id)
}
