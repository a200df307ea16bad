import { getChatId } from '../entities/ids'
import type { NotificationRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()
const MINUTE = 60_000
const chatId = 'group'

let ellen: TestClient
let aiko: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  aiko = await TestClient.signIn(service.running, 'aiko@tovra.test')
  const members = [ellen, aiko].map(({ userId }) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: chatId, type: 'MULTI_USER', members }))
})

const goTo = (minute: number) => service.running.setClockAhead(minute * MINUTE)

const say = (discussionId = chatId, more: object = {}) =>
  create('DISCUSSION_MESSAGE', { _id: 'message', discussionId, text: 'Hi', ...more })

/** The cards about a chat that are still to be looked at, but for those about its name and people. */
async function getCards(client: TestClient, id = chatId): Promise<NotificationRecord[]> {
  const { notifications } = await client.getInitialData()
  return notifications.filter(
    ({ type, data, dismissed }: NotificationRecord) =>
      data.discussionId === id && type !== 'DISCUSSION' && !dismissed,
  )
}

const getTypes = async (client: TestClient, id = chatId) =>
  (await getCards(client, id)).map(({ type }) => type)

test('while others go on talking, one is told after five minutes, and again when it is quiet', async () => {
  const told = new Map<string, number>()
  for (let minute = 0; minute <= 30; minute += 1) {
    goTo(minute)
    if (minute % 4 === 0 && minute <= 16) await ellen.send(say(chatId, { _id: `${minute}` }))
    for (const { timestamp } of await getCards(aiko)) {
      if (!told.has(timestamp)) told.set(timestamp, minute)
    }
  }
  expect([...told.values()]).toEqual([5, 21])
})

test('who has dismissed the news of a chat hears of it again by new messages only', async () => {
  await ellen.send(say())
  goTo(6)
  const [card] = await getCards(aiko)
  await aiko.send(
    update('NOTIFICATION', card?._id ?? '', (patches) => patches.update('dismissed', true)),
  )
  await ellen.send(update('DISCUSSION', chatId, (patches) => patches.update('name', 'Fair')))
  goTo(12)
  expect(await getCards(aiko)).toEqual([])
  await ellen.send(say(chatId, { _id: 'another' }))
  goTo(18)
  expect(await getTypes(aiko)).toEqual(['UNREAD_DISCUSSION'])
})

test('the news of a message go once it has been taken back', async () => {
  const notifiedUsers = [{ userId: aiko.userId }]
  await ellen.send(say(), say(chatId, { _id: 'mention', notifiedUsers }))
  goTo(6)
  expect((await getTypes(aiko)).sort()).toEqual(['DISCUSSION_MENTION', 'UNREAD_DISCUSSION'])
  const takeBack = (id: string) =>
    ellen.send(update('DISCUSSION_MESSAGE', id, (patches) => patches.update('deleted', true)))
  await takeBack('message')
  expect(await getTypes(aiko)).toEqual(['DISCUSSION_MENTION'])
  await takeBack('mention')
  expect(await getTypes(aiko)).toEqual([])
})

test('whoever is mentioned gets one card for that, until they have read it', async () => {
  await ellen.send(say(chatId, { notifiedUsers: [{ userId: aiko.userId }] }))
  goTo(6)
  expect(await getTypes(aiko)).toEqual(['DISCUSSION_MENTION'])
  const seenAt = new Date(Date.now() + 6 * MINUTE).toISOString()
  const field = 'lastSeenDiscussionMessageCreatedAt'
  await aiko.send(
    update('USER', aiko.userId, (p) => p.updateByKey('discussions', chatId, field, seenAt)),
  )
  expect(await getTypes(aiko)).toEqual([])
})

test('whoever joins isn’t told of what was said before', async () => {
  const priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  await ellen.send(say())
  goTo(1)
  const members = [{ userId: priya.userId }]
  const data = { discussionId: chatId, members }
  await ellen.send({ _id: 'add', type: 'ADD_DISCUSSION_MEMBERS', data })
  goTo(7)
  expect([await getTypes(aiko), await getTypes(priya)]).toEqual([['UNREAD_DISCUSSION'], []])
})

const block = (max: TestClient) =>
  aiko.send(
    update('USER', aiko.userId, (patches) =>
      patches.updateByObject('contacts', { userId: max.userId }, 'blockedBy', aiko.userId),
    ),
  )

async function deleteAccount(max: TestClient): Promise<void> {
  await max.call('POST', '/api/v2/request-delete-account')
  const token = service.findInLog(/enter the code (\d+)/)
  await max.call('POST', '/api/v2/delete-account', { token })
}

test.each([
  ['blocked at once', 0, block],
  ['blocked later', 6, block],
  ['gone at once', 0, deleteAccount],
  ['gone later', 6, deleteAccount],
])('nothing is left of the news of a stranger who is %s', async (_, minute, leave) => {
  const max = await TestClient.signUp(service.running, 'max@tovra.test')
  await service.confirmAddress()
  const members = [max, aiko].map(({ userId }) => ({ userId }))
  const id = getChatId(members.map(({ userId }) => userId))
  await max.send(
    { _id: 'invite', type: 'ADD_CONTACTS', data: { emails: ['aiko@tovra.test'] } },
    create('DISCUSSION', { _id: id, type: 'ONE_TO_ONE', members }),
    say(id),
  )
  const getInvites = async () =>
    (await aiko.getInitialData()).notifications.filter(
      ({ type, dismissed }: NotificationRecord) => type === 'CONTACT_INVITE' && !dismissed,
    )
  expect(await getInvites()).toHaveLength(1)
  goTo(minute)
  expect(await getTypes(aiko, id)).toEqual(minute ? ['UNREAD_DISCUSSION'] : [])
  await leave(max)
  goTo(12)
  expect([await getTypes(aiko, id), await getInvites()]).toEqual([[], []])
})
