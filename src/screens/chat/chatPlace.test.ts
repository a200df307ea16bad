import type { UserContact } from '../../models/people/userAttributes'
import { findContactState } from './chatPlace'

const contact = (values: Partial<UserContact>): UserContact => ({
  userId: 'ann',
  status: 'CURRENT',
  ...values,
})

test.each<[Partial<UserContact>, string | null]>([
  [{}, null],
  [{ hidden: true }, 'HIDDEN'],
  [{ hidden: true, status: 'INVITE_RECEIVED' }, 'INVITED'],
  [{ hidden: true, blockedBy: 'me', status: 'INVITE_RECEIVED' }, 'BLOCKED'],
  [{ blockedBy: 'ann' }, 'UNAVAILABLE'],
])('a contact with %j', (values, expected) => {
  expect(findContactState(contact(values), 'me')).toBe(expected)
})
