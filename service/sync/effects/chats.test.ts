import { type InboundMessage, listPatches } from '../../../src/sync/messages'
import { consentLogin, secondLogin } from '../../demoLogin'
import { getChatId } from '../../entities/ids'
import type { EntityRecord, UserRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

let ellen: TestClient
let priya: TestClient
let chatId: string

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  priya = await TestClient.signIn(service.running, secondLogin.email)
  chatId = getChatId([ellen.userId, priya.userId])
})

const say = (discussionId: string, text: string) =>
  create('DISCUSSION_MESSAGE', { discussionId, text })

const getMessages = async (client: TestClient, id = chatId): Promise<EntityRecord[]> =>
  (await client.call('GET', `/api/v2/discussions/${id}`)).body.discussionMessages

const block = (client: TestClient, other: TestClient, blockedBy: string | null) =>
  client.send(
    update('USER', client.userId, (patches) =>
      patches.updateByObject('contacts', { userId: other.userId }, 'blockedBy', blockedBy),
    ),
  )

test('what a blocked person writes in a chat of two stays with them, and looks sent', async () => {
  await block(ellen, priya, ellen.userId)
  await ellen.receive()
  await priya.receive()
  const file = { _id: 'file', type: 'UPLOAD', filename: 'a.pdf' }
  const { results, received } = await priya.send(
    update('DISCUSSION', chatId, (patches) => patches.add('attachments', file)),
    create('DISCUSSION_MESSAGE', {
      discussionId: chatId,
      text: 'Why?',
      notifiedUsers: [{ userId: ellen.userId }],
    }),
  )
  expect(results).toEqual([200, 200])
  expect(received).toContainEqual(expect.objectContaining({ type: 'CREATE_ENTITY' }))
  service.running.setClockAhead(3_600_000)
  const heard = (await ellen.receive()).filter((each) => JSON.stringify(each).includes(chatId))
  expect(heard).toEqual([])
  const hasIt = async (client: TestClient) => {
    const { discussions, discussionMessages } = await client.getInitialData()
    const chat = discussions.find(({ _id }: EntityRecord) => _id === chatId)
    const hasFile = chat.attachments.some(({ _id }: EntityRecord) => _id === file._id)
    const hasText = discussionMessages.some(({ text }: EntityRecord) => text === 'Why?')
    expect(hasFile).toBe(hasText)
    return hasText
  }
  expect([await hasIt(priya), await hasIt(ellen)]).toEqual([true, false])

  await block(ellen, priya, null)
  expect(await hasIt(ellen)).toBe(false)
  await priya.send(say(chatId, 'Thank you'))
  expect((await getMessages(ellen))[0]).toMatchObject({ text: 'Thank you' })
})

test('a message counts for everybody in its chat, and opens it again where it was closed', async () => {
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: 'group', type: 'MULTI_USER', members }))
  const close = (id: string) =>
    update('USER', priya.userId, (patches) =>
      patches.updateByKey('discussions', id, 'closedAt', new Date().toISOString()),
    )
  await priya.send(close(chatId), close('group'))
  service.running.setClockAhead(1000)
  const { received } = await ellen.send(say(chatId, 'Hi'), say('group', 'Hi'))
  const [direct, group] = received.flatMap(({ type, data }) =>
    type === 'CREATE_ENTITY' ? (data.attributes as EntityRecord).createdAt : [],
  )
  for (const client of [ellen, priya]) {
    const { user } = await client.getInitialData()
    const other = client === ellen ? priya : ellen
    expect(user.contacts).toContainEqual(
      expect.objectContaining({ userId: other.userId, lastInteractedAt: direct }),
    )
    expect(user.discussions.group.lastInteractedAt).toBe(group)
  }
})

test('what was written offline opens a chat that was closed meanwhile, also by a clock that is ahead', async () => {
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: 'group', type: 'MULTI_USER', members }))
  const HOUR = 3_600_000
  for (const ahead of [-HOUR, HOUR]) {
    const closedAt = new Date(Date.now() + ahead).toISOString()
    const createdAt = new Date(Date.now() - 2 * HOUR).toISOString()
    await priya.send(
      update('USER', priya.userId, (patches) =>
        patches.updateByKey('discussions', 'group', 'closedAt', closedAt),
      ),
    )
    const text = 'On the train'
    await ellen.send(
      say('group', 'Hi'),
      create('DISCUSSION_MESSAGE', { discussionId: 'group', text, createdAt }),
    )
    const { group } = ((await priya.getInitialData()).user as UserRecord).discussions
    expect(group?.lastInteractedAt && group.lastInteractedAt > closedAt).toBe(true)
  }
})

test('a clock that is ahead marks nothing as read that is still to come', async () => {
  const read = (time: number) =>
    update('USER', priya.userId, (patches) =>
      patches.updateByKey(
        'discussions',
        chatId,
        'lastSeenDiscussionMessageCreatedAt',
        new Date(time).toISOString(),
      ),
    )
  await priya.send(read(Date.now() + 86_400_000))
  const getMark = async () =>
    ((await priya.getInitialData()).user as UserRecord).discussions[chatId]
      ?.lastSeenDiscussionMessageCreatedAt ?? ''
  const mark = await getMark()
  expect(Math.abs(Date.parse(mark) - Date.now())).toBeLessThan(60_000)
  await priya.send(read(Date.now() - 86_400_000))
  expect(await getMark()).toBe(mark)
})

test('a direct chat that both have started is one, as the first has made it', async () => {
  const grace = await TestClient.signIn(service.running, 'grace@tovra.test')
  const _id = getChatId([ellen.userId, grace.userId])
  const members = [ellen, grace].map(({ userId }) => ({ userId }))
  const start = () => create('DISCUSSION', { _id, type: 'ONE_TO_ONE', members })
  await ellen.send(start())
  const { results, received } = await grace.send(start())
  expect(results).toEqual([200])
  expect(received).toContainEqual(
    expect.objectContaining({ type: 'RELOAD_ENTITY', data: { type: 'DISCUSSION', id: _id } }),
  )
  const { discussions } = (await grace.call('GET', `/api/v2/discussions/${_id}`)).body
  expect(discussions).toEqual([expect.objectContaining({ createdBy: ellen.userId })])
})

test('a blocked person has no other way to the one who has blocked them', async () => {
  const group = { type: 'MULTI_USER', members: [{ userId: priya.userId }] }
  const old = say(chatId, 'Hello')
  await priya.send(old, create('DISCUSSION', { _id: 'group', ...group }))
  await block(ellen, priya, ellen.userId)
  await ellen.receive()
  const { _id } = old.data.attributes as EntityRecord
  const both = [ellen, priya].map(({ userId }) => ({ userId, byUserId: priya.userId }))
  const { results } = await priya.send(
    update('DISCUSSION_MESSAGE', _id, (patches) => patches.update('text', 'Listen!')),
    create('TASK', { name: 'Listen!', assigned: both }),
    create('TASK', { name: 'Listen!', assigned: both.map(({ userId }) => ({ userId })) }),
    {
      _id: 'invite',
      type: 'ADD_DISCUSSION_MEMBERS',
      data: { discussionId: 'group', members: [{ userId: ellen.userId }] },
    },
    create('DISCUSSION', { _id: 'second', ...group, members: both }),
    create('TASK', { _id: 'praised', name: 'Listen!', assigned: both }),
    update('TASK', 'praised', (patches) =>
      patches.add('congrats', { userId: priya.userId, addedAt: '2026-01-05' }),
    ),
  )
  expect(new Set(results)).toEqual(new Set([200]))
  const { discussions } = (await priya.call('GET', '/api/v2/discussions/second')).body
  expect(discussions[0].members).toMatchObject([{ userId: priya.userId }])
  const heard = await ellen.receive()
  expect(heard.filter(({ data }) => data.type !== 'USER')).toEqual([])
})

test('a chat of two begins without words, also for who has blocked the other', async () => {
  const { userId } = await TestClient.signIn(service.running, consentLogin.email)
  const _id = getChatId([ellen.userId, userId])
  const words = { name: 'Listen!', attachments: [{ _id: 'file', filename: 'Listen!' }] }
  const members = [ellen.userId, userId].map((id) => ({ userId: id }))
  await ellen.send(create('DISCUSSION', { _id, type: 'ONE_TO_ONE', members, ...words }))
  const { discussions } = (await ellen.call('GET', `/api/v2/discussions/${_id}`)).body
  expect(discussions).toMatchObject([{ _id, name: null, attachments: [] }])
})

test('in a group, nobody takes out who has made it, or what others have sent', async () => {
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  const file = { _id: 'file', type: 'UPLOAD', filename: 'a.pdf', addedBy: ellen.userId }
  await ellen.send(
    create('DISCUSSION', { _id: 'group', type: 'MULTI_USER', members }),
    update('DISCUSSION', 'group', (patches) => patches.add('attachments', file)),
  )
  const change = (build: Parameters<typeof update>[2]) => update('DISCUSSION', 'group', build)
  const message = say('group', 'Hello')
  const { _id } = message.data.attributes as EntityRecord
  const { results } = await priya.send(
    message,
    change((patches) => patches.removeByObject('members', { userId: ellen.userId })),
    change((patches) => patches.removeByObject('members', {})),
    change((patches) => patches.removeByObject('attachments', { filename: 'a.pdf' })),
    change((patches) => patches.update('name', 'a'.repeat(251))),
    create('DISCUSSION', { type: 'MULTI_USER', members, name: { text: 'Us' } }),
    update('DISCUSSION_MESSAGE', _id, (patches) => patches.update('notifiedUsers', members)),
    change((patches) => patches.update('name', 'Us')),
    change((patches) => patches.removeByObject('members', { userId: priya.userId })),
  )
  expect(results).toEqual([200, 403, 403, 403, 403, 400, 403, 200, 200])
})

test('a blocked person sees no status until they are free again', async () => {
  const setStatus = (presenceStatusText: string) =>
    ellen.send(
      update('USER', ellen.userId, (patches) =>
        patches.update('presenceStatusText', presenceStatusText),
      ),
    )
  const getStatus = async () =>
    (await priya.call('GET', `/api/v2/users/${ellen.userId}`)).body.users[0].presenceStatusText
  const hearStatus = async () =>
    (await priya.receive())
      .flatMap(listPatches)
      .findLast(({ path }) => path === '/presenceStatusText')?.value
  await setStatus('Here')
  expect([await hearStatus(), await getStatus()]).toEqual(['Here', 'Here'])
  await block(ellen, priya, ellen.userId)
  expect(await hearStatus()).toBeNull()
  await setStatus('At the sea')
  expect([await hearStatus(), await getStatus()]).toEqual([undefined, undefined])
  await block(ellen, priya, null)
  expect([await hearStatus(), await getStatus()]).toEqual(['At the sea', 'At the sea'])
})

test('a group hears a person whom one of its members has blocked', async () => {
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: 'group', type: 'MULTI_USER', members }))
  await block(ellen, priya, ellen.userId)
  await priya.send(say('group', 'Hello all'))
  expect(await getMessages(ellen, 'group')).toContainEqual(
    expect.objectContaining({ text: 'Hello all' }),
  )
})

test('the plain words of an edited message follow its markup', async () => {
  const message = say(chatId, 'Oak')
  const { _id } = message.data.attributes as EntityRecord
  await ellen.send(
    message,
    update('DISCUSSION_MESSAGE', _id, (patches) => patches.update('text', 'Oak &amp; <b>ash</b>')),
  )
  expect((await getMessages(priya))[0]).toMatchObject({ _id, cleanText: 'Oak & ash' })
})

test('giving somebody a task counts as having to do with them', async () => {
  const getTime = async () => {
    const { contacts } = (await ellen.getInitialData()).user as UserRecord
    return contacts.find(({ userId }) => userId === priya.userId)?.lastInteractedAt ?? ''
  }
  const times = [await getTime()]
  const assigned = [{ userId: priya.userId, byUserId: ellen.userId }]
  await ellen.send(create('TASK', { _id: 'task', name: 'Call them', assigned }))
  times.push(await getTime())
  await ellen.send(update('TASK', 'task', (patches) => patches.update('name', 'Call us')))
  times.push(await getTime())
  expect([times[1] === times[2], [...times].sort()]).toEqual([true, times])
  expect(times[0]).not.toBe(times[1])
})

const isPicture = ({ data }: InboundMessage) => JSON.stringify(data).includes('thumbnailUrl')

test('uploaded pictures get a small one, other files none', async () => {
  const upload = async (filename: string, contentType: string) => {
    const { body } = await ellen.call('POST', '/api/v2/uploads', { filename, contentType })
    return { _id: filename, type: 'UPLOAD', filename, url: body.url, thumbnailUrl: null }
  }
  const picture = await upload('chair.png', 'image/png')
  const text = await upload('chair.pdf', 'application/pdf')
  const { received } = await ellen.send(
    create('TASK', { _id: 'task', name: 'Chair', attachments: [text] }),
    update('TASK', 'task', (patches) => patches.add('attachments', picture)),
  )
  expect(received.some(isPicture)).toBe(true)
  const { attachments } = (await ellen.call('GET', '/api/v2/tasks/task')).body.tasks[0]
  expect(attachments).toEqual([text, { ...picture, thumbnailUrl: picture.url }])
})
