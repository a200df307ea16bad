import type { EntityAttributes } from '../../entities/BaseModel'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { TestClient } from '../../entities/testing/TestClient'
import { i18n } from '../../i18n/i18n'
import { listPatches } from '../../sync/messages'
import { UserCollection } from './UserCollection'
import { UserModel } from './UserModel'
import type { UserAttributes } from './userAttributes'

const log = jest.spyOn(console, 'log').mockReturnValue()

test.each([
  ['Ada Lovelace', 'Ada', 'AL'],
  ['ada', 'ada', 'A'],
  ['Ada  ', 'Ada', 'A'],
  [' Ada', '', 'A'],
  ['Ada Lovelace (guest)', 'Ada (guest)', 'AL'],
  ['👩‍🚀 Ada B. Lovelace', '👩‍🚀', '👩L'],
  ['\nada', '\nada', 'A'],
  ['', '', '?'],
  [undefined, '', '?'],
])('%j is called %j and %j for short', (name, firstName, initials) => {
  expect(UserModel.GetFirstName(name)).toBe(firstName)
  expect(UserModel.GetInitials(name)).toBe(initials)
})

test('people without a chosen colour keep the one that belongs to their address', () => {
  const read = (attributes: Partial<UserAttributes>, paletteId?: string) =>
    new UserModel({ email: 'ann@a.test', ...attributes }).getAvatarPalette(paletteId)
  expect(read({})).toEqual(read({}))
  expect(read({ avatarPalette: 'PALETTE_1' }).background).toBe('#fd7d7f')
  expect(read({ avatarPalette: 'PALETTE_1' }, 'PALETTE_2').background).toBe('#b5df3a')
})

test('themes have labels', async () => {
  await i18n.changeLanguage('en')
  const { GetThemeLabel, Themes } = UserModel
  const labels = Object.keys(Themes).map((theme) => GetThemeLabel(i18n.t, theme, 'theme'))
  expect(labels).toEqual(['Modern theme', 'Classic theme', 'Outline theme', 'Neon theme'])
  expect(GetThemeLabel(i18n.t, 'NEON', '')).toBe('Neon')
  expect(() => GetThemeLabel(i18n.t, 'DARK')).toThrow('No theme label defined for theme=DARK')
})

test('achievements count up in steps until they are dismissed', () => {
  const read = (current?: number, dismissed?: number) => {
    const user = new UserModel({
      completedTasksAchievementCurrentCount: current,
      completedTasksAchievementDismissedCount: dismissed,
    })
    return [user.getCompletedTaskAchievementCount(), user.getCompletedTaskAchievementLatest()]
  }
  expect(read(60, 25)).toEqual([50, 50])
  expect(read(60, 50)).toEqual([undefined, 50])
  expect(read(5)).toEqual([5, 5])
  expect(read(4, 0)).toEqual([undefined, undefined])
  expect(read()).toEqual([undefined, undefined])
})

test('the day of joining is compared in UTC', () => {
  const user = new UserModel({ createdAt: '2019-03-18T13:00:00.000Z' })
  const [before, same, after] = ['2019-03-18 12:59', '2019-03-18 13:00', '2019-03-18 13:01']
  expect([before, same, after].map((text) => user.wasUserCreatedBeforeDate(text))).toEqual([
    false,
    false,
    true,
  ])
  expect([before, same, after].map((text) => user.wasUserCreatedAfterDate(text))).toEqual([
    true,
    false,
    false,
  ])
})

test('people are found by name and address', () => {
  const people = [
    { _id: '1', fullname: 'bo', email: 'bo@a.test' },
    { _id: '2', fullname: 'Ann', email: 'Ann@a.test' },
    { _id: '3', fullname: 'Cy' },
  ]
  const users = new UserCollection(people)
  const ids = (collection: UserCollection) => collection.pluck('_id').join('')
  expect(users.getByEmail('BO@a.test')?.id).toBe('1')
  expect(users.getByEmail('Ann@a.test')).toBeUndefined()
  expect(ids(users.filterByNameOrEmailContaining('A'))).toBe('12')
  expect(ids(users.filterByEmails(['bo@a.test']))).toBe('1')
  expect(ids(users.getByIds(['3', '1', '4']))).toBe('13')
  expect(ids(users.excludeUser('1').orderByFullname())).toBe('23')
  expect(ids(users.orderByFullname())).toBe('213')
})

describe('the signed-in user', () => {
  let client: TestClient

  beforeEach(async () => {
    client = new TestClient()
    await client.start()
  })

  afterEach(() => client.written())

  const signIn = (attributes: Partial<UserAttributes>) => {
    const user = client.entityManager.addEntity({
      entityType: 'USER',
      attributes: { _id: 'me', ...attributes },
      sendToServer: false,
    })
    client.entityManager.user = user
    return user
  }

  const sentPatches = () => client.messages.map(listPatches)

  test('keeps a state for each chat', () => {
    const user = signIn({})
    const heard: unknown[] = []
    user.on('change:discussions', () => {
      heard.push([user.isDiscussionFavourite('chat', true), user.isDiscussionFavourite('chat')])
    })
    expect(user.hasDiscussion('chat')).toBeUndefined()
    expect(user.getDiscussion('chat')).toEqual({
      closedAt: null,
      lastInteractedAt: null,
      favourite: undefined,
      lastSeenDiscussionMessageCreatedAt: expect.objectContaining({ $d: new Date(0) }),
    })
    user.setDiscussionFavourite(client.entityManager, 'chat', true)
    user.setDiscussionClosedAt(client.entityManager, 'chat', '2024-05-01T10:00:00.000Z')
    expect(heard).toEqual([
      [undefined, true],
      [true, true],
    ])
    expect(user.getDiscussionClosedAt('chat')?.toISOString()).toBe('2024-05-01T10:00:00.000Z')
    user.setDiscussionClosedAt(client.entityManager, 'chat', null)
    expect(user.get('discussions')).toEqual({ chat: { favourite: true, closedAt: null } })
    expect(sentPatches()[0]).toEqual([
      {
        op: 'UPDATE',
        path: '/discussions/_p0/favourite',
        value: true,
        _p0: { matchKey: 'chat' },
      },
    ])
  })

  test('keeps a state for each document', () => {
    const user = signIn({ paperSettings2: { map: { showCreatorAvatars: true } } })
    log.mockClear()
    expect(user.getPaperSettings2('map')).toEqual({ showCreatorAvatars: true })
    expect(user.getPaperSettings2('other')).toBeUndefined()
    expect(log).not.toHaveBeenCalled()
    expect(user.getProjectSettings2('board')).toBeUndefined()
    expect(log.mock.calls).toEqual([['User: no projectSettings2', 'board']])
    user.setLastSeenProjectFeedItemId(client.entityManager, 'board', 'item')
    expect(user.getProjectSettings2('board')).toEqual({ lastSeenProjectFeedItemId: 'item' })
  })

  test('remembers public documents that were opened without being a member', () => {
    const user = signIn({ publicPapers: [{ paperId: 'seen', addedAt: '' }] })
    const open = (_id: string, attributes = {}) => {
      const entity = client.entityManager.addEntity({
        entityType: 'PAPER',
        attributes: { _id, visibility: 'PUBLIC', ...attributes },
        sendToServer: false,
      })
      const patchBuilder = new PatchBuilder<EntityAttributes>()
      user.maybeAddPublicDocument({ patchBuilder, entity })
      return patchBuilder.getPatches()
    }
    expect(open('private', { visibility: 'PRIVATE' })).toEqual([])
    expect(open('joined', { members: [{ userId: 'me' }] })).toEqual([])
    expect(open('seen')).toEqual([])
    const patches = open('new')
    expect(patches).toEqual([
      {
        op: 'ADD',
        path: '/publicPapers/_p0',
        value: { paperId: 'new', addedAt: expect.stringMatching(/Z$/) },
        _p0: { push: true, matchObject: { paperId: 'new' } },
      },
    ])
    client.entityManager.updateEntity({ entity: user, patches })
    const find = (entityType: string) => user.hasPublicDocument({ entityType, entityId: 'new' })
    expect(find('PAPER')).toMatchObject({ paperId: 'new' })
    expect(find('PROJECT_BOARD')).toBeUndefined()
    expect(() => find('TASK')).toThrow('Unxpected entity type. entityType=TASK.')
  })

  test('has seen the guides that were added', () => {
    const user = signIn({ seenInfoMessages: ['a'] })
    expect(user.isGuideStepsCompleted([])).toBe(true)
    expect([
      user.getGuideStepsCompleted(['a', 'b']),
      user.isGuideStepsCompleted(['a', 'b']),
    ]).toEqual([1, false])
    const patches = new PatchBuilder<EntityAttributes>().add('seenInfoMessages', 'b').getPatches()
    user.updateSeenInfoMessagesValues(client.entityManager, patches)
    expect(user.isGuideStepsCompleted(['a', 'b'])).toBe(true)
  })
})
