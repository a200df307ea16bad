import type { Contact } from '../entities/records'
import { type Demo, userId } from './Demo'
import type { PersonKey } from './team'

/** How a person stands with the demo user, seen from both sides; null where there is no entry. */
interface Relation {
  with: PersonKey
  own: Partial<Contact>
  theirs: Partial<Contact> | null
}

const toEntry = (key: PersonKey, contact: Partial<Contact>): Contact => ({
  status: 'CURRENT',
  ...contact,
  userId: userId(key),
})

/** Everyone whom the demo user knows outside of her team, one in each state. */
const getRelations = (demo: Demo): Relation[] => [
  { with: 'marco', own: { status: 'INVITE_RECEIVED' }, theirs: { status: 'INVITE_SENT' } },
  { with: 'otto', own: { status: 'INVITE_RECEIVED' }, theirs: { status: 'INVITE_SENT' } },
  { with: 'lucia', own: { status: 'INVITE_SENT' }, theirs: { status: 'INVITE_RECEIVED' } },
  {
    with: 'ines',
    own: { status: 'INVITE_SENT', resentInviteAt: demo.ago(0, 0.3) },
    theirs: { status: 'INVITE_RECEIVED' },
  },
  { with: 'joao', own: { lastInteractedAt: demo.ago(9) }, theirs: {} },
  { with: 'carys', own: { lastInteractedAt: demo.ago(40), favourite: true }, theirs: {} },
  { with: 'sofia', own: { hidden: true, lastInteractedAt: demo.ago(70) }, theirs: {} },
  {
    with: 'viktor',
    own: { blockedBy: userId('ellen') },
    theirs: { blockedBy: userId('ellen') },
  },
  {
    with: 'hannah',
    own: { blockedBy: userId('hannah') },
    theirs: { blockedBy: userId('hannah') },
  },
  { with: 'hugo', own: { status: 'SUGGESTED' }, theirs: null },
  { with: 'meiling', own: { status: 'SUGGESTED' }, theirs: null },
]

/** The contacts that a person has beside colleagues. */
export function getOtherContacts(demo: Demo, key: PersonKey): Contact[] {
  return getRelations(demo).flatMap((relation) => {
    if (key === 'ellen') return toEntry(relation.with, relation.own)
    return key === relation.with && relation.theirs ? toEntry('ellen', relation.theirs) : []
  })
}
