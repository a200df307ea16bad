import { documentId } from '../demo/documents'
import { secondLogin } from '../demoLogin'
import { segments } from '../entities/catalogue'
import type { EntityRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const documents = [
  ['PAPER', documentId('year'), 'publicPapers', 'paperId'],
  ['PROJECT', documentId('autumn'), 'publicProjects', 'projectId'],
  ['PROJECT_BOARD', documentId('window'), 'publicProjectBoards', 'projectBoardId'],
] as const

const setVisibility = (type: (typeof documents)[number][0], id: string, visibility: string) =>
  update(type, id, (patches) => patches.update('visibility', visibility))

const sayInChat = (discussionId: string) =>
  create('DISCUSSION_MESSAGE', { discussionId, text: 'Hm' })

async function signUp(): Promise<TestClient> {
  const client = await TestClient.signUp(service.running, 'visitor@elsewhere.test')
  await fetch(service.findInLog(/(http\S+confirm-email\S+)/))
  await client.receive()
  return client
}

const findChat = async (client: TestClient, id: string): Promise<EntityRecord> =>
  (await client.getInitialData()).discussions.find((each: EntityRecord) => each.parentId === id)

test.each(documents)(
  'visitors of a public %s see what stands in it, and nothing of its team',
  async (type, id, list, key) => {
    const ellen = await TestClient.signIn(service.running)
    const chat = await findChat(ellen, id)
    await ellen.send(setVisibility(type, id, 'PUBLIC'))
    const own = await ellen.call('GET', `/api/v2/${segments[type]}/${id}`)
    expect(own.body.discussions).toMatchObject([{ _id: chat._id }])
    if (type === 'PAPER') expect(own.body.tasks).not.toEqual([])
    for (const visitor of [await TestClient.visit(service.running), await signUp()]) {
      const keep = update('USER', visitor.userId, (patches) => patches.add(list, { [key]: id }))
      const open = () => visitor.call('GET', `/api/v2/${segments[type]}/${id}`)
      const first = await open()
      await visitor.send(keep)
      const answers = [first, await open(), await visitor.call('GET', '/api/v2/init')]
      for (const { status, body } of answers) {
        expect(status).toBe(200)
        expect(JSON.stringify(body)).toContain('Ellen Marsh')
        expect(JSON.stringify(body)).not.toContain('@tovra.test')
        expect(body.discussions ?? []).toEqual([])
        if (type === 'PAPER') expect(body.tasks ?? []).toEqual([])
      }
      const rename = update(type, id, (patches) => patches.update('name', visitor.userId))
      const back = update('USER', ellen.userId, (patches) =>
        patches.update('presenceStatusText', 'Back soon'),
      )
      await ellen.send(rename, back, sayInChat(chat._id))
      const heard = (await visitor.receive()).map(({ data }) => data.type)
      expect(new Set(heard)).toEqual(new Set([type]))
      const peek = await visitor.call('GET', `/api/v2/discussions/${chat._id}`)
      expect(peek.status).toBe(403)
    }
  },
)

test.each(documents)(
  'a %s that is private again leaves the lists of its visitors',
  async (type, id, list, key) => {
    const ellen = await TestClient.signIn(service.running)
    const visitor = await TestClient.visit(service.running)
    const other = { [key]: documentId('woods') }
    await ellen.send(setVisibility(type, id, 'PUBLIC'))
    await visitor.send(
      update('USER', visitor.userId, (patches) =>
        patches.add(list, other).add(list, { [key]: id }),
      ),
    )
    await ellen.send(setVisibility(type, id, 'PRIVATE'))
    expect((await visitor.receive()).map(({ data }) => data.type)).toContain('USER')
    expect((await visitor.getInitialData()).user[list]).not.toContainEqual({ [key]: id })
  },
)

test('a visitor who becomes a member gets the chat, and the profiles in place of the names', async () => {
  const [type, id, list, key] = documents[0]
  const ellen = await TestClient.signIn(service.running)
  const visitor = await signUp()
  const { userId } = visitor
  await ellen.send(setVisibility(type, id, 'PUBLIC'))
  await visitor.send(update('USER', userId, (patches) => patches.add(list, { [key]: id })))
  const members = [{ _id: 'visitor', email: 'visitor@elsewhere.test' }]
  await ellen.send({ _id: 'x', type: 'ADD_PAPER_MEMBERS', data: { paperId: id, members } })
  const heard = (await visitor.receive()).map((message) => `${message.type} ${message.data.type}`)
  expect(heard).toEqual(expect.arrayContaining(['CREATE_ENTITY DISCUSSION', 'RELOAD_ENTITY PAPER']))
  const { users } = (await visitor.call('GET', `/api/v2/papers/${id}`)).body
  expect(users).toContainEqual(expect.objectContaining({ email: secondLogin.email }))
})

test.each(documents)('with a %s goes its chat, for all or for who leaves', async (type, id) => {
  const ellen = await TestClient.signIn(service.running)
  const grace = await TestClient.signIn(service.running, 'grace@tovra.test')
  const chat = await findChat(ellen, id)
  const hasLostChat = async (client: TestClient) =>
    (await client.receive()).some(
      ({ type: message, data }) =>
        message === 'UPDATE_ENTITY' &&
        data.id === chat._id &&
        JSON.stringify(data.patches).includes('"/deleted"'),
    )
  await ellen.send(
    update(type, id, (patches) => patches.removeByObject('members', { userId: grace.userId })),
  )
  expect([await hasLostChat(ellen), await hasLostChat(grace)]).toEqual([false, true])

  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const setDeleted = (isDeleted: boolean) =>
    ellen.send(update(type, id, (patches) => patches.update('deleted', isDeleted)))
  await setDeleted(true)
  expect([await hasLostChat(priya), await hasLostChat(grace)]).toEqual([true, false])
  expect(await findChat(priya, id)).toBeUndefined()
  await setDeleted(false)
  expect(await findChat(priya, id)).toMatchObject({ _id: chat._id })
})
