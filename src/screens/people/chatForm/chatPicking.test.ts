import { generateDiscussionUuid } from '../../../models/chats/DiscussionUuid'
import { TaskClient } from '../../../models/testing/TaskClient'
import { findChats, findContacts } from './chatChoices'
import {
  addPerson,
  listPeople,
  NOBODY_PICKED,
  type Picking,
  readTyped,
  removePerson,
} from './chatPicking'

const toMembers = (...ids: string[]) =>
  ids.map((userId) => ({ userId, addedBy: 'me', addedAt: '' }))
const directId = (id: string) => generateDiscussionUuid(['me', id])

let client: TaskClient

beforeEach(() => {
  const names = { me: 'Mia', ann: 'ann', bo: 'Bo', cy: 'Cy', di: 'Di', ed: 'Ed' }
  const users = Object.entries(names).map(([id, fullname]) => [
    id,
    { fullname, email: `${id}@x.io` },
  ])
  const direct = (id: string) => ({ type: 'ONE_TO_ONE', members: toMembers('me', id) })
  client = new TaskClient({
    USER: Object.fromEntries(users),
    DISCUSSION: {
      [directId('ann')]: direct('ann'),
      [directId('cy')]: direct('cy'),
      [generateDiscussionUuid(['me'])]: { type: 'ONE_TO_ONE', members: toMembers('me') },
      team: { type: 'MULTI_USER', name: 'Annual plan', members: toMembers('me', 'bo') },
      pair: { type: 'MULTI_USER', members: toMembers('me', 'ann', 'bo') },
      board: { type: 'PROJECT', name: 'Ann', parentId: 'board' },
    },
  })
  client.entityManager.user?.set({
    contacts: [
      { userId: 'ed', status: 'INVITE_RECEIVED' },
      { userId: 'di', status: 'INVITE_SENT' },
      { userId: 'cy', status: 'CURRENT', hidden: true },
      { userId: 'bo', status: 'CURRENT' },
      { userId: 'ann', status: 'CURRENT' },
      { userId: 'gone', status: 'CURRENT' },
    ],
  })
})

const users = (...ids: string[]) => ids.map((id) => client.get('USER', id))
const pick = (picking: Picking, id: string) =>
  addPerson(picking, { user: client.get('USER', id), isInvitee: false })
const ids = (list: readonly { id: string }[]) => list.map(({ id }) => id)

test.each([
  ['', 'BLANK'],
  ['  ', 'BLANK'],
  [' ME@x.io ', 'ONESELF'],
  ['ann', 'SEARCH'],
  ['ann@x', 'SEARCH'],
  ['ann@x.io, cy@x.io', 'SEARCH'],
  ['Bo@X.io', 'PICKED'],
])('typed "%s" is %s', (text, result) => {
  expect(readTyped(text, users('me', 'bo'), client.entityManager)).toBe(result)
})

test('an address leads to the one who has it, or to an invitation', () => {
  expect(readTyped(' Ann@x.io', [], client.entityManager)).toEqual({
    user: users('ann')[0],
    isInvitee: false,
  })
  const guest = readTyped(' New@X.com ', [], client.entityManager)
  if (typeof guest !== 'object') throw new Error(guest)
  expect(guest.isInvitee).toBe(true)
  expect(guest.user.toJSON()).toMatchObject({ email: 'new@x.com', fullname: 'new@x.com' })
  const picking = addPerson(NOBODY_PICKED, guest)
  expect(readTyped('new@x.com', listPeople(picking, []), client.entityManager)).toBe('PICKED')
  // Now they have an account.
  client.hold({ USER: { newcomer: { email: 'new@x.com' } } })
  expect(pick(picking, 'newcomer')).toEqual(picking)
  expect(removePerson(picking, guest.user, [])).toEqual(NOBODY_PICKED)
})

test('a member put back is there once, and one cross takes them out again', () => {
  const members = users('me', 'ann', 'bo')
  const [, ann] = members
  if (!ann) throw new Error()
  const removed = removePerson(pick(NOBODY_PICKED, 'di'), ann, members)
  expect(removed.removedUserIds).toEqual(['ann'])
  expect(ids(listPeople(removed, members))).toEqual(['me', 'bo', 'di'])
  const back = pick(removed, 'ann')
  expect(back.removedUserIds).toEqual([])
  expect(ids(back.people.map(({ user }) => user))).toEqual(['di', 'ann'])
  expect(ids(listPeople(back, members))).toEqual(['me', 'ann', 'bo', 'di'])
  expect(removePerson(back, ann, members)).toEqual(removed)
})

test.each<[string, string[], string[]]>([
  ['', [], []],
  ['ann', [], [directId('ann'), 'team', 'pair']],
  ['Mia', [], []],
  ['', ['bo'], ['team', 'pair']],
  ['', ['ann', 'bo'], ['pair']],
  ['plan', ['bo'], ['team']],
  ['', ['di'], []],
])('"%s" with %j finds the chats %j', (text, people, found) => {
  expect(ids(findChats(text, users(...people), client.entityManager))).toEqual(found)
})

test.each<[string, string[], string[]]>([
  ['', [], ['ann', 'bo', 'di']],
  ['B', [], ['bo']],
  ['x.io', ['ann'], ['bo', 'di']],
])('"%s" with %j finds the contacts %j', (text, people, found) => {
  expect(ids(findContacts(text, users(...people), client.entityManager))).toEqual(found)
})
