import { ServerTime } from '../../basics/serverTime'
import { TestClient } from '../../entities/testing/TestClient'
import type { UserModel } from './UserModel'
import type { UserContact } from './userAttributes'

const NOW = new Date('2024-05-01T12:00:00.000Z')

jest.spyOn(console, 'log').mockReturnValue()

let client: TestClient

beforeEach(async () => {
  jest.spyOn(ServerTime, 'calculateServerTime').mockReturnValue(NOW)
  client = new TestClient()
  await client.start()
})

afterEach(() => client.written())

/** Contacts by id; those who are given without a status are contacts of each other. */
function signIn(contacts: Record<string, Partial<UserContact>>): UserModel {
  const list = Object.entries(contacts).map(([userId, fields]) => {
    return { userId, status: 'CURRENT', ...fields }
  })
  client.entityManager.user = client.entityManager.addEntity({
    entityType: 'USER',
    attributes: { _id: 'me', contacts: list },
    sendToServer: false,
  })
  return client.entityManager.user
}

const ids = (contacts: UserContact[]) => contacts.map(({ userId }) => userId).join(' ')

test('blocked contacts are in no list but their own, hidden ones only where they are asked for', () => {
  const user = signIn({
    ann: {},
    bo: { status: 'INVITE_SENT', hidden: true },
    cy: { blockedBy: 'me', hidden: true },
    di: { blockedBy: 'di', hidden: true },
    ed: { status: 'INVITE_RECEIVED' },
    flo: { status: 'SUGGESTED' },
  })
  expect(ids(user.getCurrentOrInvitedContacts())).toBe('ann')
  expect(ids(user.getCurrentOrInvitedContacts(false))).toBe('ann bo')
  expect(ids(user.getContactsWhoHaveSentAnInvite())).toBe('ed')
  expect(ids(user.getSuggestedContacts())).toBe('flo')
  expect(ids(user.getHiddenContacts())).toBe('bo di')
  expect(ids(user.getContactsBlockedByUser())).toBe('cy')
  expect([user.hasUserBlockedContact('cy'), user.hasContactBlockedUser('cy')]).toEqual([
    true,
    false,
  ])
  expect([user.hasUserBlockedContact('di'), user.hasContactBlockedUser('di')]).toEqual([
    false,
    true,
  ])
  expect([user.isCurrentContact('ann'), user.isCurrentContact('nobody')]).toEqual([true, false])
})

test('only a received invitation can be accepted', () => {
  const user = signIn({
    ann: {},
    bo: { status: 'INVITE_SENT' },
    cy: { status: 'SUGGESTED' },
    di: { status: 'INVITE_RECEIVED' },
  })
  const before: string[] = []
  user.on('change:contacts', () => before.push(ids(user.getContactsWhoHaveSentAnInvite(true))))
  for (const id of ['ann', 'bo', 'cy', 'nobody']) user.acceptContactInvite(client.entityManager, id)
  expect(client.messages).toEqual([])
  user.acceptContactInvite(client.entityManager, 'di')
  expect(user.isCurrentContact('di')).toBe(true)
  expect(before).toEqual(['di'])
  expect(client.messages).toHaveLength(1)
})

test('who was blocked is visible again afterwards, and favourites can be taken back', () => {
  const user = signIn({ ann: { hidden: true } })
  user.blockContact(client.entityManager, 'ann')
  expect(user.getContact('ann')).toMatchObject({ hidden: true, blockedBy: 'me' })
  user.unblockContact(client.entityManager, 'ann')
  expect(user.getContact('ann')).toMatchObject({ hidden: false, blockedBy: null })
  user.hideContact(client.entityManager, 'ann')
  expect(user.getContact('ann')?.hidden).toBe(true)
  user.toggleFavouriteContact(client.entityManager, 'ann')
  expect(user.getContact('ann')?.favourite).toBe(true)
  user.toggleFavouriteContact(client.entityManager, 'ann')
  expect(user.getContact('ann')?.favourite).toBe(false)
  expect(client.messages[0]?.data).toMatchObject({
    patches: [
      { path: '/contacts/_p0/hidden', value: true, _p0: { matchObject: { userId: 'ann' } } },
      { path: '/contacts/_p0/blockedBy', value: 'me', _p0: { matchObject: { userId: 'ann' } } },
    ],
  })
})

test('an invitation can be sent again when an hour has passed', () => {
  const minutesAgo = (minutes: number) => new Date(NOW.getTime() - minutes * 60_000).toISOString()
  const user = signIn({
    never: { status: 'INVITE_SENT' },
    hour: { status: 'INVITE_SENT', resentInviteAt: minutesAgo(60) },
    longer: { status: 'INVITE_SENT', resentInviteAt: minutesAgo(61) },
    current: {},
  })
  const canResend = (id: string) => user.canResendInviteToContact(id)
  expect(['never', 'hour', 'longer', 'current', 'nobody'].filter(canResend)).toEqual([
    'never',
    'longer',
  ])
  user.updateLocalContactResentInviteAtValue(client.entityManager, 'never')
  expect(canResend('never')).toBe(false)
  expect(client.messages).toEqual([])
})

test('dealing with people reorders them on this device alone', async () => {
  const user = signIn({
    ten: { lastInteractedAt: '2024-05-01T10:00:00.000Z' },
    eleven: { lastInteractedAt: '2024-05-01T11:00:00.000Z' },
    never: { favourite: true },
  })
  for (const _id of ['stranger', 'ten', 'never', 'eleven']) {
    client.entityManager.addEntity({ entityType: 'USER', attributes: { _id }, sendToServer: false })
  }
  const users = client.entityManager.getCollection('USER')
  const recent = () =>
    users.orderByLastInteractedAtContact(client.entityManager).pluck('_id').join(' ')
  expect(recent()).toBe('eleven ten me stranger never')
  expect(users.orderByFavouriteContacts(client.entityManager).pluck('_id').join(' ')).toBe(
    'me never stranger ten eleven',
  )

  const onChange = jest.fn()
  user.on('change', onChange)
  user.updateLocalContactLastInteractedValues(client.entityManager, ['stranger'])
  user.updateLocalContactLastInteractedValues(client.entityManager)
  expect(onChange).not.toHaveBeenCalled()
  user.updateLocalContactLastInteractedValues(client.entityManager, ['stranger', 'never'])
  expect(recent()).toBe('never eleven ten me stranger')
  expect(client.messages).toEqual([])
  const stored = (await client.stored('USER')).find(({ _id }) => _id === 'me')
  expect(stored?.contacts).toContainEqual(
    expect.objectContaining({ userId: 'never', lastInteractedAt: NOW.toISOString() }),
  )
})
