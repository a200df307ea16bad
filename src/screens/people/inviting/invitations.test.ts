import { TaskClient } from '../../../models/testing/TaskClient'
import { checkTypedAddress, findInvitable } from './invitations'

const { entityManager } = new TaskClient({
  USER: {
    me: { email: 'me@x.io' },
    ann: { email: 'Ann@x.io ' },
    hidden: { email: 'hidden@x.io' },
    blocked: { email: 'blocked@x.io' },
    stranger: { email: 'stranger@x.io' },
  },
})

entityManager.user?.set('contacts', [
  { userId: 'ann', status: 'CURRENT' },
  { userId: 'hidden', status: 'CURRENT', hidden: true },
  { userId: 'blocked', status: 'CURRENT', blockedBy: 'blocked' },
  { userId: 'gone', status: 'CURRENT' },
])

test.each([
  [' New@Example.COM ', 'new@example.com'],
  ['ann@x.io', 'ann@x.io'],
  ['stranger@x.io', 'stranger@x.io'],
  ['Hidden@x.io', null],
  ['blocked@x.io', null],
  ['ann', null],
  ['ann@x', null],
  ['ann@x.c', null],
  ['ann@x@y.io', null],
  ['ann b@x.io', null],
  ['', null],
])('a search for "%s" offers to invite %s', (text, address) => {
  expect(findInvitable(text, entityManager)).toBe(address)
})

test.each([
  ['  ', 'EMPTY'],
  ['a@b', 'NEW'],
  [' New@X.io ', 'NEW'],
  [' ANN@x.io', 'KNOWN'],
  ['ann@x.io; ', 'KNOWN'],
  ['"Lee, Ann" <ann@x.io>,', 'KNOWN'],
  ['ann@x.io <ann@x.io>', 'KNOWN'],
  ["'ann@x.io'", 'KNOWN'],
  ['"new@x.io" <new@x.io>', 'NEW'],
  ['a@b, New <new@x.io>', 'INVALID'],
  ['hidden@x.io', 'KNOWN'],
  ['Me@x.io', 'KNOWN'],
  ['stranger@x.io', 'NEW'],
  ['ann', 'INVALID'],
  ['@b', 'INVALID'],
  ['a@', 'INVALID'],
  ['a@b@c', 'INVALID'],
])('the typed address "%s" is %s', (text, outcome) => {
  expect(checkTypedAddress(text, entityManager)).toBe(outcome)
})
