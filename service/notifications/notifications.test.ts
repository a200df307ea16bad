import { newId } from '../../src/platform/random'
import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import type { EntityRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()
const chair = taskId('autumn', 'Sketch the reading chair')
const oak = taskId('autumn', 'Order oak for the first thirty tables')

interface Notification extends EntityRecord {
  type: string
  data: Record<string, unknown>
}

let ellen: TestClient
let priya: TestClient
let aiko: TestClient

beforeEach(async () => {
  const signIn = (name: string) => TestClient.signIn(service.running, `${name}@tovra.test`)
  ;[ellen, priya, aiko] = await Promise.all([signIn('demo'), signIn('priya'), signIn('aiko')])
})

/** The notifications that have come new since the last look. */
async function getNews(client: TestClient): Promise<Notification[]> {
  const messages = await client.receive()
  return messages
    .filter(({ type, data }) => type === 'CREATE_ENTITY' && data.type === 'NOTIFICATION')
    .map(({ data }) => data.attributes as Notification)
}

/** The sentences that the app makes of them, without their markup. */
const getTexts = async (client: TestClient) =>
  (await getNews(client)).map(({ text }) => String(text).replace(/<[^>]+>/g, ''))

const dismissAll = (client: TestClient) => {
  const data = { timestamp: new Date().toISOString() }
  return client.send({ _id: newId(), type: 'DISMISS_ALL_NOTIFICATIONS', data })
}

/** Nobody is told of their own doing. */
const send = async (client: TestClient, ...messages: ReturnType<typeof create>[]) => {
  await client.receive()
  const { results, received } = await client.send(...messages)
  expect(results).toEqual(messages.map(() => 200))
  const isOwn = ({ data }: { data: Record<string, unknown> }) => data.type === 'NOTIFICATION'
  expect(received.filter(isOwn)).toEqual([])
}

test('followers get one notification a task until they dismiss it; whoever is mentioned another', async () => {
  const now = new Date().toISOString()
  const comment = (_id: string, ...notified: TestClient[]) =>
    update('TASK', chair, (patches) =>
      patches.add('comments', {
        _id,
        addedBy: ellen.userId,
        addedAt: now,
        text: 'Hello',
        notifiedUsers: notified.map(({ userId }) => ({ userId })),
      }),
    )
  await send(ellen, comment('1'), comment('2'), comment('3', priya, ellen))
  const [first, ...more] = await getNews(aiko)
  expect([first?.type, first?.data.taskId, more]).toEqual(['TASK', chair, []])
  expect(await getTexts(priya)).toEqual(['Ellen Marsh mentioned you on Sketch the reading chair.'])

  const held = (await aiko.getInitialData()).notifications.find(
    ({ _id }: Notification) => _id === first?._id,
  )
  expect(held.data.taskFeedItems).toHaveLength(3)
  await aiko.send(update('NOTIFICATION', held._id, (patches) => patches.update('dismissed', true)))
  await send(ellen, comment('4'))
  expect(await getTexts(aiko)).toEqual(['Updates to Sketch the reading chair'])
  await dismissAll(aiko)
  expect((await aiko.getInitialData()).undismissedNotificationCount).toBe(0)
})

test('each event reaches those whom it concerns', async () => {
  const { userId } = aiko
  const assign = (id: string) =>
    update('TASK', id, (patches) =>
      patches.add('assigned', { userId, byUserId: ellen.userId }, { userId }),
    )
  await send(ellen, assign(oak))
  expect(await getTexts(aiko)).toEqual(['Updates to Order oak for the first thirty tables'])

  await send(
    aiko,
    update('TASK', oak, (patches) => patches.update('status', 'COMPLETED')),
  )
  const congratulate = (client: TestClient) =>
    update('TASK', oak, (patches) => patches.add('congrats', { userId: client.userId }))
  await send(ellen, congratulate(ellen))
  await priya.send(congratulate(priya))
  expect(await getTexts(aiko)).toEqual([
    'Ellen Marsh congratulated you on completing Order oak for the first thirty tables.',
  ])
  const { notifications } = await aiko.getInitialData()
  const congrats = notifications.find(({ type }: Notification) => type === 'TASK_CONGRATS')
  expect(congrats.text).toMatch(/Priya Nair.* and .*1 other.* congratulated you/)

  const shop = documentId('shop')
  const members = [{ _id: 'a', userId, permissionGroup: 'DEFAULT' }]
  await send(
    ellen,
    { _id: 'add', type: 'ADD_PROJECT_MEMBERS', data: { projectId: shop, members } },
    update('PROJECT', shop, (patches) => patches.update('name', 'Harbour')),
    update('PROJECT', shop, (patches) => patches.removeByObject('members', { userId })),
  )
  expect(await getTexts(aiko)).toEqual([
    'Ellen Marsh added you to Task Board New Shop on Harbour Street.',
    'Ellen Marsh changed name of Task Board New Shop on Harbour Street to Harbour.',
    'Ellen Marsh removed you from Task Board Harbour.',
  ])

  const people = [ellen, priya, aiko].map((client) => ({ userId: client.userId }))
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members: people })
  const { _id: discussionId } = chat.data.attributes as { _id: string }
  const notifiedUsers = [{ userId }]
  await send(ellen, chat, create('DISCUSSION_MESSAGE', { discussionId, text: 'Hi', notifiedUsers }))
  expect(await getTexts(aiko)).toEqual([
    'Ellen Marsh added you to chat Ellen Marsh and Priya Nair.',
    'Ellen Marsh mentioned you in Ellen Marsh and Priya Nair.',
  ])
})

test('what somebody does again and again to a chat or a document is one notification', async () => {
  const people = [ellen, aiko].map((client) => ({ userId: client.userId }))
  const [chatId, otherId] = ['often', 'once']
  const add = (_id: string) =>
    create('DISCUSSION', { _id, name: _id, type: 'MULTI_USER', members: people })
  await ellen.send(add(chatId), add(otherId))
  await aiko.receive()
  const rename = (type: 'DISCUSSION' | 'PROJECT', id: string, name: string) =>
    update(type, id, (patches) => patches.update('name', name))
  const attach = (_id: string) =>
    update('DISCUSSION', chatId, (patches) => patches.add('attachments', { _id, name: _id }))
  const names = ['a', 'b', 'c']
  await ellen.send(
    ...names.map((name) => rename('DISCUSSION', chatId, name)),
    ...names.map(attach),
    ...names.map((name) => rename('PROJECT', documentId('autumn'), name)),
    rename('DISCUSSION', otherId, 'd'),
  )
  const ids = (await getNews(aiko)).map(({ _id }) => _id)
  const { notifications } = await aiko.getInitialData()
  const news: Notification[] = notifications.filter(({ _id }: Notification) => ids.includes(_id))
  const texts = news.map(({ text }) => String(text).replace(/<[^>]+>/g, ''))
  expect(texts.sort()).toEqual([
    'Ellen Marsh changed name of Task Board b to c.',
    'Ellen Marsh changed name of chat b to c.',
    'Ellen Marsh changed name of chat once to d.',
    'Ellen Marsh uploaded 3 attachments to c.',
  ])
})

test('a comment on a branch reaches whoever made it or has spoken there, once until they look', async () => {
  const paperId = documentId('opening')
  const branch = create('PAPER_ITEM', { _id: 'soup', type: 'node', text: 'Soup', paperId })
  const comment = (client: TestClient, ...notified: TestClient[]) => {
    const notifiedUsers = notified.map(({ userId }) => ({ userId }))
    return update('PAPER_ITEM', 'soup', (patches) =>
      patches.add('comments', { _id: newId(), addedBy: client.userId, text: 'Yes', notifiedUsers }),
    )
  }
  await send(ellen, branch)
  await send(priya, comment(priya), comment(priya))
  expect(await getTexts(ellen)).toEqual(['Priya Nair commented on Soup.'])
  expect(await getTexts(aiko)).toEqual([])
  await send(ellen, comment(ellen, aiko))
  expect(await getTexts(priya)).toEqual(['Ellen Marsh commented on Soup.'])
  expect(await getTexts(aiko)).toEqual(['Ellen Marsh mentioned you in Opening Day on Soup'])
})

test('what happens to a chat stands between its messages and leaves nothing unread', async () => {
  const members = [ellen, aiko].map(({ userId }) => ({ userId }))
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members })
  const { _id } = chat.data.attributes as { _id: string }
  const rename = update('DISCUSSION', _id, (patches) => patches.update('name', 'Fair'))
  const invited = { discussionId: _id, members: [{ userId: priya.userId }] }
  const add = { _id: 'add', type: 'ADD_DISCUSSION_MEMBERS', data: invited }
  await send(ellen, chat, rename, add)
  const texts = (await aiko.receive())
    .filter(({ type, data }) => type === 'CREATE_ENTITY' && data.type === 'DISCUSSION_MESSAGE')
    .map(({ data }) => String((data.attributes as EntityRecord).text).replace(/<[^>]+>/g, ''))
  expect(texts).toEqual([
    'Ellen Marsh created chat',
    'Ellen Marsh changed name from Ellen Marsh and Aiko Tanaka to Fair',
    'Priya Nair joined',
  ])
  service.running.setClockAhead(6 * 60_000)
  expect(await getTexts(aiko)).toEqual([])
})

test('an unread chat is told after a while, and no more once it has been read', async () => {
  const people = [ellen, aiko].map((client) => ({ userId: client.userId }))
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members: people })
  const { _id: discussionId } = chat.data.attributes as { _id: string }
  const write = () => create('DISCUSSION_MESSAGE', { discussionId, text: 'Hi' })
  await send(ellen, chat, write())
  expect(await getTexts(aiko)).toEqual(['Ellen Marsh added you to chat Ellen Marsh.'])
  service.running.setClockAhead(6 * 60_000)
  expect(await getTexts(aiko)).toEqual(['You have unread messages in the chat with Ellen Marsh'])
  await aiko.send(
    update('USER', aiko.userId, (patches) =>
      patches.updateByKey(
        'discussions',
        discussionId,
        'lastSeenDiscussionMessageCreatedAt',
        new Date(Date.now() + 3_600_000).toISOString(),
      ),
    ),
  )
  const { notifications } = await aiko.getInitialData()
  expect(notifications.map(({ type }: Notification) => type)).toEqual(['DISCUSSION'])
})

test('who has read on is told of a message that was written offline, unless they see it first', async () => {
  const people = [ellen, aiko, priya].map(({ userId }) => ({ userId }))
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members: people })
  const { _id: discussionId } = chat.data.attributes as { _id: string }
  const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString()
  const write = (minutes: number) =>
    create('DISCUSSION_MESSAGE', { discussionId, text: 'Hi', createdAt: minutesAgo(minutes) })
  const field = 'lastSeenDiscussionMessageCreatedAt'
  const read = ({ userId }: TestClient) =>
    update('USER', userId, (patches) =>
      patches.updateByKey('discussions', discussionId, field, readAt),
    )
  await send(ellen, chat, write(1))
  const readAt = new Date().toISOString()
  for (const client of [aiko, priya]) await client.send(read(client))
  await send(ellen, write(30))
  await priya.send(read(priya))
  const getUnread = async (client: TestClient) =>
    (await getTexts(client)).filter((text) => text.includes('unread'))
  service.running.setClockAhead(4 * 60_000)
  expect([await getUnread(aiko), await getUnread(priya)]).toEqual([[], []])
  service.running.setClockAhead(6 * 60_000)
  expect([await getUnread(aiko), await getUnread(priya)]).toEqual([[expect.any(String)], []])
  await aiko.send(read(aiko))
  const { notifications } = await aiko.getInitialData()
  expect(notifications.map(({ type }: Notification) => type)).toEqual(['DISCUSSION'])
})

test('contacts hear of each other, and whoever blocks the other takes their tasks back', async () => {
  const marco = await TestClient.signUp(service.running, 'new@tovra.test')
  const contact = { userId: marco.userId }
  await service.confirmAddress()
  await send(ellen, { _id: 'a', type: 'ADD_CONTACTS', data: { emails: ['new@tovra.test'] } })
  expect(await getTexts(marco)).toEqual(['Ellen Marsh wants to connect with you'])
  const match = { userId: ellen.userId }
  await marco.send(
    update('USER', marco.userId, (p) => p.updateByObject('contacts', match, 'status', 'CURRENT')),
  )
  expect((await marco.getInitialData()).undismissedNotificationCount).toBe(0)

  const assigned = [{ ...contact, byUserId: ellen.userId }]
  await send(ellen, create('TASK', { _id: 'theirs', name: 'Theirs', assigned }))
  await marco.receive()
  const block = update('USER', ellen.userId, (patches) =>
    patches.updateByObject('contacts', contact, 'blockedBy', ellen.userId),
  )
  expect((await ellen.send(block)).results).toEqual([200])
  expect(await getTexts(marco)).toEqual([
    'You no longer have access to Ellen Marsh, they have been unassigned from any tasks you assigned to them.',
  ])
  const { tasks } = (await ellen.call('GET', '/api/v2/tasks/theirs')).body
  expect(tasks).toMatchObject([{ assigned: [] }])
})

test('who invites somebody that has invited them is in touch with them', async () => {
  const email = 'marco@bellini-legno.test'
  const findState = async () => {
    const { user, users } = await ellen.getInitialData()
    const { _id } = users.find((each: { email?: string }) => each.email === email)
    return user.contacts.find(({ userId }: { userId: string }) => userId === _id)?.status
  }
  expect(await findState()).toBe('INVITE_RECEIVED')
  await ellen.send({ _id: 'a', type: 'ADD_CONTACTS', data: { emails: [email] } })
  expect(await findState()).toBe('CURRENT')
})

test('who sees only their own tasks is told when one is taken from them, and of nothing after that', async () => {
  const { userId } = aiko
  const board = documentId('autumn')
  const assigned = [{ userId, byUserId: ellen.userId }]
  const rename = (name: string) => update('TASK', 'own', (patches) => patches.update('name', name))
  await ellen.send(
    update('PROJECT', board, (patches) =>
      patches.updateByObject('members', { userId }, 'permissionGroup', 'ASSIGNED_TASKS'),
    ),
    create('TASK', { _id: 'own', name: 'Lamp', projectId: board, assigned }),
  )
  await dismissAll(aiko)
  await send(
    ellen,
    update('TASK', 'own', (patches) => patches.removeByObject('assigned', { userId })),
    rename('Secret'),
  )
  expect(await getTexts(aiko)).toEqual(['Updates to Lamp'])
  const { notifications } = await aiko.getInitialData()
  expect(notifications[0].text).not.toContain('Secret')
})

test('congratulations that are taken back and given again are no further news', async () => {
  const praise = { userId: ellen.userId }
  await aiko.send(update('TASK', oak, (patches) => patches.update('status', 'COMPLETED')))
  await ellen.send(update('TASK', oak, (patches) => patches.add('congrats', praise)))
  const [card] = await getNews(aiko)
  await aiko.send(
    update('NOTIFICATION', card?._id ?? '', (patches) => patches.update('dismissed', true)),
  )
  await ellen.send(
    update('TASK', oak, (patches) => patches.removeByObject('congrats', praise)),
    update('TASK', oak, (patches) => patches.add('congrats', praise)),
  )
  expect(await getTexts(aiko)).toEqual([])
})
