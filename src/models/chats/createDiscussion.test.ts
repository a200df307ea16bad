import { UserModel } from '../people/UserModel'
import { TaskClient } from '../testing/TaskClient'
import { changeDiscussion, type DiscussionChange } from './changeDiscussion'
import { createDiscussion, inviteContacts, type PickedPerson } from './createDiscussion'
import { generateDiscussionUuid } from './DiscussionUuid'

const createdAt = '2024-05-01T12:00:00.000Z'
const now = expect.stringMatching(/^20.*Z$/)

let client: TaskClient

beforeEach(() => {
  client = new TaskClient({
    USER: {
      me: {},
      ann: { fullname: 'Ann', email: 'ann@x.io' },
      bo: { fullname: 'Bo', email: 'bo@x.io' },
    },
    DISCUSSION: {
      group: { type: 'MULTI_USER', name: 'Team', avatarUrl: 'old.png', members: toMembers('me') },
    },
  })
  client.entityManager.user?.set({ contacts: [{ userId: 'ann', status: 'CURRENT' }] })
})

const toMembers = (...ids: (string | null)[]) =>
  ids.map((userId) => ({ userId, addedBy: 'me', addedAt: createdAt }))

const known = (id: string): PickedPerson => ({ user: client.get('USER', id), isInvitee: false })

const invited = (email: string): PickedPerson => ({
  user: new UserModel({ email, fullname: email }),
  isInvitee: true,
})

const create = (people: PickedPerson[], name: string | null = null) =>
  createDiscussion({ people, name, avatarUrl: null, createdAt }, client.entityManager)

const sent = () => client.takeSent()

test('the chat with one person is made once, under the id that everybody works out', () => {
  const chat = create([known('ann')], 'Lunch')
  const id = generateDiscussionUuid(['me', 'ann'])
  expect(sent()).toEqual([
    [
      'DISCUSSION',
      expect.objectContaining({
        _id: id,
        type: 'ONE_TO_ONE',
        createdBy: 'me',
        createdAt,
        members: toMembers('me', 'ann'),
        name: 'Lunch',
        avatarUrl: null,
        avatarPalette: null,
      }),
    ],
    ['me', ['/seenInfoMessages/_p0', 'GUIDE_STEP_START_CHAT']],
    ['me', ['/contacts/_p0/lastInteractedAt', now]],
  ])
  expect(create([known('ann')])).toBe(chat)
  expect(sent()).toEqual([])
  // Bo is no contact, of whom the service would take no change.
  create([known('bo')])
  expect(sent()).toEqual([['DISCUSSION', expect.anything()]])
})

test('a group has colours and an id of its own', () => {
  client.entityManager.user?.set('seenInfoMessages', ['GUIDE_STEP_START_CHAT'])
  const chat = create([known('bo'), invited('new@x.io'), known('ann')])
  expect(chat?.id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4/)
  expect(chat?.toJSON()).toMatchObject({
    type: 'MULTI_USER',
    members: toMembers('me', 'bo', null, 'ann'),
    avatarPalette: expect.stringMatching(/^PALETTE_\d+$/),
  })
  expect(sent().slice(1)).toEqual([['me', ['/discussions/_p0/lastInteractedAt', now]]])

  client.entityManager.user?.set('contacts', [
    { userId: 'ann', status: 'CURRENT', blockedBy: 'ann' },
  ])
  const withoutAnn = create([known('bo'), known('ann')])
  expect(withoutAnn?.toJSON()).toMatchObject({ type: 'MULTI_USER', members: toMembers('me', 'bo') })
})

test('somebody invited has a chat once the server has made them a user', () => {
  const answered = jest.fn()
  const people = [invited('new@x.io')]
  inviteContacts([known('ann')], answered, client.entityManager)
  expect(answered).toHaveBeenCalledTimes(1)
  inviteContacts([...people, known('ann'), invited('eve@x.io')], answered, client.entityManager)
  expect(client.messages).toEqual([
    { type: 'ADD_CONTACTS', data: { emails: ['new@x.io', 'eve@x.io'] } },
  ])
  expect(answered).toHaveBeenCalledTimes(1)
  // Never the user's own notes, which the user's id alone leads to.
  expect(create(people)).toBeNull()
  // Nor a group in which nobody hears the user.
  expect(create([...people, invited('eve@x.io')])).toBeNull()
  client.hold({ USER: { newcomer: { email: 'new@x.io' } } })
  expect(create(people)?.get('members')).toEqual(toMembers('me', 'newcomer'))
})

test.each<[string, Partial<DiscussionChange>, unknown[]]>([
  ['nothing', {}, []],
  ['the same name', { name: 'Team' }, []],
  [
    'everything',
    { name: 'Crew', avatarUrl: 'new.png', removedUserIds: ['ann', 'bo'] },
    [
      ['/name', 'Crew'],
      ['/avatarUrl', 'new.png'],
      ['/members/_p0', undefined],
      ['/members/_p0', undefined],
    ],
  ],
  ['no picture any more', { avatarUrl: null }, [['/avatarUrl', null]]],
])('a group is changed: %s', (_, change, patches) => {
  const group = client.get('DISCUSSION', 'group')
  changeDiscussion(
    group,
    {
      name: null,
      removedUserIds: [],
      addedPeople: [known('ann'), invited('new@x.io')],
      ...change,
    },
    client.entityManager,
  )
  expect(client.messages[1]).toEqual({
    type: 'ADD_DISCUSSION_MEMBERS',
    data: {
      discussionId: 'group',
      members: [{ userId: 'ann' }, { email: 'new@x.io', fullname: 'new@x.io' }],
    },
  })
  expect(sent()[0]).toEqual(['group', ...patches])
})
