import { newcomerLogin, secondLogin } from '../demoLogin'
import { documentTypes, type UserRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const SEEN_AT = '2026-01-05T10:00:00.000Z'

let noor: TestClient
let priya: TestClient

beforeEach(async () => {
  noor = await TestClient.signIn(service.running, newcomerLogin.email)
  priya = await TestClient.signIn(service.running, secondLogin.email)
  await say('At the clinic')
})

const say = (text: string) =>
  priya.send(update('USER', priya.userId, (patches) => patches.update('presenceStatusText', text)))

const members = [{ _id: 'priya', email: secondLogin.email }]

/** What Noor gets to know of Priya: when she asks, and without asking. */
async function learn() {
  const { users } = (await noor.call('GET', `/api/v2/users/${priya.userId}`)).body
  const { presenceStatusText, lastActiveAt, timezone } = users.find(
    ({ _id }: UserRecord) => _id === priya.userId,
  )
  const news = JSON.stringify(await noor.receive())
  const isTold = news.includes('At the clinic') || news.includes('At home')
  return [presenceStatusText, Boolean(lastActiveAt ?? timezone), isTold]
}

const NOTHING = [undefined, false, false]

type Build = Parameters<typeof update>[2]

const lookInto =
  (settings: string, id: string): Build =>
  (patches) =>
    patches.updateByKey(settings, id, 'lastOpenedAt', SEEN_AT)

/** How Noor comes near to Priya, whose address she knows, and how Priya lets her. */
test.each<[type: string, data: object, letIn: Build]>([
  [
    'ADD_CONTACTS',
    { emails: [secondLogin.email] },
    (patches) => patches.updateByObject('contacts', { userId: noor.userId }, 'status', 'CURRENT'),
  ],
  [
    'ADD_PROJECT_MEMBERS',
    { projectId: 'PROJECT', members },
    lookInto('projectSettings2', 'PROJECT'),
  ],
  ['ADD_PAPER_MEMBERS', { paperId: 'PAPER', members }, lookInto('paperSettings2', 'PAPER')],
  [
    'ADD_PROJECT_BOARD_MEMBERS',
    { projectBoardId: 'PROJECT_BOARD', members },
    lookInto('projectBoardSettings2', 'PROJECT_BOARD'),
  ],
  [
    'ADD_DISCUSSION_MEMBERS',
    { discussionId: 'chat', members },
    (patches) =>
      patches.updateByKey('discussions', 'chat', 'lastSeenDiscussionMessageCreatedAt', SEEN_AT),
  ],
])('nobody learns by %s where somebody is who hasn’t let them in', async (type, data, letIn) => {
  await noor.send(
    ...documentTypes.map((each) => create(each, { _id: each, ownerUserId: noor.userId })),
    create('DISCUSSION', { _id: 'chat', type: 'MULTI_USER', members: [{ userId: noor.userId }] }),
  )
  expect((await noor.send({ _id: 'add', type, data: { ...data } })).results).toEqual([200])
  // Devices fetch by themselves what their user is put in.
  await priya.call('GET', '/api/v2/projects/PROJECT')
  await say('At home')
  expect(await learn()).toEqual(NOTHING)
  expect((await priya.send(update('USER', priya.userId, letIn))).results).toEqual([200])
  expect(await learn()).toEqual(['At home', true, true])
  await say('At the clinic')
  expect(await learn()).toEqual(['At the clinic', true, true])
})

test('who has left a board comes back only through people whom they have to do with', async () => {
  const patchContact = (name: string, value: unknown) =>
    update('USER', priya.userId, (patches) =>
      patches.updateByObject('contacts', { userId: noor.userId }, name, value),
    )
  const add = async (invite: object) => {
    const data = { projectId: 'board', members: [{ _id: 'priya', ...invite }] }
    await noor.send({ _id: JSON.stringify(invite), type: 'ADD_PROJECT_MEMBERS', data })
    return (await priya.call('GET', '/api/v2/projects/board')).status
  }
  const leave = () =>
    priya.send(
      update('PROJECT', 'board', (patches) =>
        patches.removeByObject('members', { userId: priya.userId }),
      ),
    )
  await noor.send(create('PROJECT', { _id: 'board', ownerUserId: noor.userId }))
  const { email } = secondLogin
  expect(await add({ email })).toBe(200)
  await leave()
  expect([await add({ email, again: 1 }), await add({ userId: priya.userId })]).toEqual([403, 403])
  const people = [{ userId: noor.userId }, { userId: priya.userId }]
  await priya.send(create('DISCUSSION', { _id: 'talk', type: 'MULTI_USER', members: people }))
  expect(await add({ email, again: 'by a colleague' })).toBe(200)
  await leave()
  await priya.send(update('DISCUSSION', 'talk', (patches) => patches.update('deleted', true)))
  expect(await add({ email, again: 'by a stranger' })).toBe(403)
  await priya.send(patchContact('status', 'CURRENT'))
  expect(await add({ email, again: 2 })).toBe(200)
  await leave()
  expect((await priya.send(patchContact('blockedBy', priya.userId))).results).toEqual([200])
  expect(await add({ email, again: 3 })).toBe(403)
})
