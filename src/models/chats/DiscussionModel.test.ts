import type { EntityType } from '../../entities/EntityTypes'
import { TestClient } from '../../entities/testing/TestClient'
import { i18n } from '../../i18n/i18n'
import type { UserModel } from '../people/UserModel'
import type { UserDiscussionState } from '../people/userAttributes'
import type { DiscussionCollection } from './DiscussionCollection'
import type { DiscussionModel } from './DiscussionModel'
import { generateDiscussionUuid } from './DiscussionUuid'
import type { DiscussionAttributes } from './discussionAttributes'

jest.spyOn(console, 'log').mockReturnValue()

const { t } = i18n

let client: TestClient
let chats: DiscussionCollection

beforeEach(async () => {
  await i18n.changeLanguage('en')
  client = new TestClient()
  await client.start()
  client.entityManager.user = add('USER', { _id: 'me', fullname: 'Me' }) as UserModel
  chats = client.entityManager.getCollection('DISCUSSION')
})

afterEach(() => client.written())

const add = (entityType: EntityType, attributes: Record<string, unknown>) =>
  client.entityManager.addEntity({ entityType, attributes, sendToServer: false })

const addUsers = (...names: string[]) => {
  for (const name of names) {
    add('USER', { _id: name, fullname: name, email: `${name.toLowerCase()}@a.test` })
  }
}

const toMembers = (ids: string[]) => ids.map((userId) => ({ userId, addedBy: 'me', addedAt: '' }))

const addGroup = (members: string[], attributes: Partial<DiscussionAttributes> = {}) =>
  add('DISCUSSION', {
    type: 'MULTI_USER',
    members: toMembers(members),
    ...attributes,
  }) as DiscussionModel

/** The direct chat with somebody, or without one the chat in which the user keeps notes. */
const addDirect = (other: string | null, attributes: Partial<DiscussionAttributes> = {}) =>
  addGroup(other ? ['me', other] : ['me'], { type: 'ONE_TO_ONE', ...attributes })

const setState = (states: Record<string, UserDiscussionState>) =>
  client.entityManager.user?.set('discussions', states)

const at = (time: string) => `2024-05-01T${time}:00.000Z`

const ids = (collection: DiscussionCollection) => collection.pluck('_id').join(' ')

test('a long group name lists ten members and counts the others, each name once', () => {
  const names = Array.from('ABCDEFGHIJK<', (letter) => `${letter}1`)
  addUsers(...names)
  const members = ['me', ...names, 'not loaded']
  const chat = addGroup(members)
  const first = 'A1, B1, C1, D1, E1, F1, G1, H1, I1, J1'
  const html = first.replace(/\w+/g, '<bdi>$&</bdi>')
  const tooltip = {
    text: 'and 2 others',
    title: 'K1, <1',
    titleHtml: '<bdi>K1</bdi>, <bdi>&lt;1</bdi>',
  }
  expect(chat.getDiscussionName(client.entityManager, t)).toEqual({
    name: `${first} and 2 others`,
    nameHtml: `${html} and 2 others`,
    tooltip,
  })
  expect(chat.getOtherMembersTooltipText(client.entityManager)).toBe(tooltip.title)
  expect(chat.getOtherMembersTooltipHtml(client.entityManager)).toBe(tooltip.titleHtml)
  expect(chat.getDiscussionName(client.entityManager, t, false)).toMatchObject({
    name: first,
    nameHtml: html,
  })
  expect(chat.getDiscussionName(client.entityManager, t, true, false).tooltip?.title).toBe(
    'J1, K1, <1',
  )

  const named = addGroup(members, { name: 'A & B' })
  expect(named.getDiscussionName(client.entityManager, t)).toEqual({
    name: 'A & B',
    nameHtml: '<bdi>A &amp; B</bdi>',
    tooltip: null,
  })
})

test('every other chat is called by its people or its document', () => {
  addUsers('Ann', 'Bo', 'سارة')
  add('PAPER', { _id: 'map', name: 'A map with a long name' })
  const read = (chat: DiscussionModel) => [
    chat.getDiscussionName(client.entityManager, t).name,
    chat.getPlaceholderText(client.entityManager, t),
  ]
  expect(read(addGroup(['me']))).toEqual(['yourself', 'Message yourself'])
  expect(read(addGroup(['Bo', 'me', 'Ann']))).toEqual(['Bo, Ann', 'Message Bo, Ann'])
  // The line runs from left to right all the same.
  expect(read(addGroup(['سارة', 'me', 'Bo']))[0]).toBe('\u200eسارة\u200e, Bo')
  expect(read(addDirect('Ann'))).toEqual(['Ann', 'Message Ann'])
  expect(read(addDirect('nobody'))).toEqual(['Unknown', 'Message Unknown'])
  expect(read(addDirect(null))).toEqual(['Me', 'Leave a note'])
  expect(read(addGroup([], { type: 'PAPER', parentId: 'map' }))).toEqual([
    'A map with a long name',
    'Message A map with a long…',
  ])
  expect(read(addGroup([], { type: 'PROJECT', parentId: 'gone' }))).toEqual(['', 'Message '])
  expect(read(addGroup([], { type: null }))).toEqual(['', 'Message '])

  const invited = { userId: null, fullname: 'Cy', email: 'cy@a.test', addedBy: 'me', addedAt: '' }
  const chat = addDirect(null, { members: [...toMembers(['me']), invited] })
  expect(chat.getOtherMember(client.entityManager)?.get('email')).toBe('cy@a.test')
  expect(() => addGroup(['me']).getOtherMember(client.entityManager)).toThrow(
    'Can only getOtherMember on direct discussions. type=ONE_TO_ONE',
  )
})

test('a document’s chat has the members of the document', () => {
  addUsers('Ann', 'Bo')
  add('PROJECT', { _id: 'board', members: toMembers(['Bo', 'gone', 'me', 'Ann']) })
  const chat = addGroup(['Ann'], { type: 'PROJECT', parentId: 'board' })
  expect(chat.getMemberUsers(client.entityManager).map(({ id }) => id)).toEqual(['Bo', 'me', 'Ann'])
  expect(chat.getMemberUsers(client.entityManager, true, true).pluck('_id')).toEqual(['Ann', 'Bo'])
  expect([
    chat.isLoggedInUserMember(client.entityManager),
    chat.isUserIdMember(client.entityManager, 'x'),
  ]).toEqual([true, false])
})

test('a closed chat opens again by a later interaction', () => {
  const chat = addGroup(['me', 'Ann'])
  const direct = addDirect('Ann')
  const read = (state?: UserDiscussionState, contactAt?: string) => {
    setState(state ? { [chat.id]: state, [direct.id]: state } : {})
    client.entityManager.user?.set('contacts', [
      { userId: 'Ann', status: 'CURRENT', lastInteractedAt: contactAt },
    ])
    return [chat.isOpen(client.entityManager), direct.isOpen(client.entityManager)]
  }
  expect(read()).toEqual([false, false])
  expect(read({})).toEqual([true, true])
  expect(read({ closedAt: at('10:00') })).toEqual([false, false])
  expect(read({ closedAt: at('10:00'), lastInteractedAt: at('10:00') })).toEqual([false, false])
  expect(read({ closedAt: at('10:00'), lastInteractedAt: at('10:01') })).toEqual([true, false])
  expect(read({ closedAt: at('10:00') }, at('10:01'))).toEqual([false, true])

  // Somebody who is no contact can write too, and become one only then.
  const times = [at('10:00'), at('10:01')]
  const isOpenAfter = (time: string) => {
    direct.set('lastDiscussionMessageCreatedAt', time)
    return direct.isOpen(client.entityManager)
  }
  for (const contacts of [[], [{ userId: 'Ann', status: 'CURRENT' as const }]]) {
    client.entityManager.user?.set('contacts', contacts)
    expect(times.map(isOpenAfter)).toEqual([false, true])
  }
})

test('a chat is unread while somebody else has the last word and the user hasn’t seen it', () => {
  const chat = addGroup(['me', 'Ann'], { _id: 'chat' })
  const post = (time: string, createdBy: string, type = 'USER') => {
    add('DISCUSSION_MESSAGE', {
      _id: time,
      discussionId: 'chat',
      createdBy,
      type,
      createdAt: at(time),
    })
    chat.set('lastDiscussionMessageCreatedAt', at(time))
  }
  const read = () => {
    expect(chats.getUnreadCount(client.entityManager)).toBe(
      Number(chat.hasUnreadMessages(client.entityManager)),
    )
    const unread = chat.getUnreadDiscussionMessages(client.entityManager).map(({ id }) => id)
    return [chat.hasUnreadMessages(client.entityManager), unread]
  }
  setState({ chat: {} })
  post('09:00', 'Ann', 'NOTICE')
  expect(read()).toEqual([false, []])
  post('10:00', 'Ann')
  expect(read()).toEqual([true, []])
  setState({ chat: { lastSeenDiscussionMessageCreatedAt: at('09:00') } })
  post('11:00', 'Ann')
  expect(read()).toEqual([true, ['10:00', '11:00']])
  setState({ chat: { lastSeenDiscussionMessageCreatedAt: at('09:00'), closedAt: at('12:00') } })
  expect(read()).toEqual([false, ['10:00', '11:00']])
  setState({ chat: { lastSeenDiscussionMessageCreatedAt: at('09:00') } })
  post('12:00', 'me')
  expect(read()).toEqual([false, []])
  post('13:00', 'Ann', 'NOTICE')
  expect(read()).toEqual([false, ['10:00', '11:00', '12:00', '13:00']])

  expect(chat.getLastDiscussionMessage(client.entityManager)?.id).toBe('13:00')
  chat.set('lastSeenDiscussionMessageCreatedAts', { Ann: at('11:00') })
  const seenBy = (memberUserId: string) =>
    chat.getLastDiscussionMessageSeenByMember({ entityManager: client.entityManager, memberUserId })
      ?.id
  expect([seenBy('Ann'), seenBy('Bo')]).toEqual(['11:00', undefined])
})

test('marks for the eye alone count for nothing in the order of chats', () => {
  addUsers('Bo', 'سارة', 'علي')
  addDirect('علي', { _id: 'second' })
  addGroup(['سارة', 'me', 'Bo'], { _id: 'first' })
  expect(ids(chats.orderByDiscussionName(client.entityManager, t))).toBe('first second')
})

test('lists of chats are filtered and ordered', () => {
  addUsers('Ann', 'Bo', 'Cy')
  add('PROJECT', { _id: 'p', name: 'Zoo', members: toMembers(['me', 'Bo']) })
  const notes = generateDiscussionUuid(['me'])
  const ann = generateDiscussionUuid(['Ann', 'me'])
  addDirect(null, { _id: notes })
  addDirect('Ann', { _id: ann })
  addDirect('Cy', { _id: 'cy' })
  addDirect('gone', { _id: 'gone' })
  addGroup(['me', 'Bo', 'Ann'], { _id: 'group' })
  addGroup([], { _id: 'board', type: 'PROJECT', parentId: 'p' })
  addGroup([], { _id: 'odd', type: null })
  client.entityManager.user?.set('contacts', [
    { userId: 'Ann', status: 'CURRENT', lastInteractedAt: at('10:00') },
    { userId: 'gone', status: 'CURRENT', hidden: true },
  ])
  setState({ group: { lastInteractedAt: at('11:00') }, board: { favourite: true } })
  const { entityManager } = client

  expect(chats.getOneToOneByUserId(entityManager)?.id).toBe(notes)
  expect(chats.getOneToOneByUserId(entityManager, 'Ann')?.id).toBe(ann)
  expect(chats.getByProjectId('p')?.id).toBe('board')
  expect(chats.getByPaperId('p')).toBeUndefined()
  expect(ids(chats.filterByProjectIds(['p']))).toBe('board')
  expect(ids(chats.filterByType('PROJECT'))).toBe('board')
  expect(ids(chats.filterByType('ANY'))).toBe('')
  expect(ids(chats.filterByOpen(entityManager))).toBe('group board')
  expect(ids(chats.filterByGroupOrDirectToOtherUser(entityManager))).toBe(`${ann} cy group`)
  expect(ids(chats.filterByNotHiddenOrBlocked(entityManager))).toBe(`${ann} group board odd`)

  const shown = chats.filterByChatSidebarChats(entityManager)
  expect(ids(shown)).toBe(`${ann} cy group board`)
  expect(ids(shown.orderByRecent(entityManager))).toBe(`group ${ann} cy board`)
  expect(ids(shown.orderByFavourite(entityManager))).toBe(`board ${ann} cy group`)
  expect(ids(shown.orderByOpenEntity('PROJECT', 'p'))).toBe(`board ${ann} cy group`)
  expect(ids(shown.orderByDiscussionName(entityManager, t))).toBe(`${ann} group cy board`)

  const find = (text: string, ...selected: string[]) => {
    const users = entityManager.getCollection('USER').getByIds(selected).models
    return ids(shown.filterByNameOrMemberContaining(entityManager, text, users))
  }
  expect(find('AN')).toBe(`${ann} group`)
  expect(find('zo')).toBe('board')
  expect(find('bo@')).toBe('group board')
  expect(find('', 'Ann', 'Bo')).toBe('group')
})

test('pictures and files of a chat', () => {
  const attachments = ['10:00', '12:00', '11:00'].map((time) => {
    return { _id: time, type: 'UPLOAD', filename: 'a', addedAt: at(time) }
  })
  const chat = addGroup([], { attachments })
  expect(chat.getAttachments().map(({ _id }) => _id)).toEqual(['12:00', '11:00', '10:00'])
  expect(chat.get('attachments')).toEqual(attachments)
  expect(chat.getAttachmentById('11:00')).toEqual(attachments[2])
  expect([chat.hasAvatarImage(), chat.getAvatarImageUrl()]).toEqual([false, undefined])
  chat.set('avatarUrl', 'https://localhost:4400/emoji/svg/1f600.svg')
  expect(chat.getAvatarImageUrl()).toBe('https://localhost:4400/emoji/72x72/1f600.png')
})

test('nothing is unread where it can’t be read: with somebody who is gone or blocked', () => {
  addUsers('Ann', 'Bo', 'Cy', 'Di')
  const createdAt = at('10:00')
  for (const other of ['Ann', 'Bo', 'Cy', 'Di', 'gone']) {
    addDirect(other, { _id: other, lastDiscussionMessageCreatedAt: createdAt })
    const message = { discussionId: other, createdBy: other, type: 'USER', createdAt }
    add('DISCUSSION_MESSAGE', message)
  }
  setState({ Ann: {}, Bo: {}, Cy: {}, Di: {}, gone: {} })
  client.entityManager.user?.set('contacts', [
    { userId: 'Ann', status: 'CURRENT' },
    { userId: 'Bo', status: 'INVITE_RECEIVED', blockedBy: 'me' },
    { userId: 'Cy', status: 'CURRENT', blockedBy: 'Cy' },
  ])
  const unread = chats.filter((chat) => chat.hasUnreadMessages(client.entityManager))
  expect(unread.map(({ id }) => id)).toEqual(['Ann', 'Di'])
})
