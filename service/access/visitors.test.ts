import type { EntityType } from '../../src/entities/EntityTypes'
import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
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

const signUpOnly = () => TestClient.signUp(service.running, 'hasty@elsewhere.test')

async function signUp(): Promise<TestClient> {
  const client = await TestClient.signUp(service.running, 'visitor@elsewhere.test')
  await service.confirmAddress()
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
    // Until she signs up, she is called by her address.
    const members = [{ _id: 'ann', email: 'ann@tovra.test' }]
    const invite = { _id: 'invite', type: `ADD_${type}_MEMBERS`, data: { [key]: id, members } }
    await ellen.send(invite, setVisibility(type, id, 'PUBLIC'))
    const own = await ellen.call('GET', `/api/v2/${segments[type]}/${id}`)
    expect(own.body.discussions).toMatchObject([{ _id: chat._id }])
    if (type === 'PAPER') expect(own.body.tasks).not.toEqual([])
    const anonymous = await TestClient.visit(service.running)
    for (const visitor of [anonymous, await signUp(), await signUpOnly()]) {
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

test.each(documents)(
  'nothing of a public %s comes along to those whom its changes do not reach',
  async (type, id) => {
    const ellen = await TestClient.signIn(service.running)
    const priya = await TestClient.signIn(service.running, secondLogin.email)
    const map = (await ellen.call('GET', `/api/v2/papers/${documentId('year')}`)).body
    const whiteboard = await ellen.call('GET', `/api/v2/project-boards/${documentId('window')}`)
    const comment = { _id: 'hello', addedBy: ellen.userId, addedAt: '2026-01-05T09:00:00.000Z' }
    const mention = (subject: EntityType, [{ _id }]: EntityRecord[]) =>
      update(subject, _id, (patches) =>
        patches.add('comments', { ...comment, notifiedUsers: [{ userId: priya.userId }] }),
      )
    await ellen.send(
      mention('TASK', map.tasks),
      mention('PAPER_ITEM', map.paperItems),
      mention('PROJECT_BOARD_ITEM', whiteboard.body.projectBoardItems),
    )
    const countHeld = async () => {
      const data = await priya.getInitialData()
      const documents = [data.papers, data.projects, data.projectBoards]
      const parts = [data.paperItems, data.groups, data.projectBoardItems]
      const held: EntityRecord[] = [...documents, ...parts].flat()
      const getDocument = ({ _id, paperId, projectId, projectBoardId }: EntityRecord) =>
        paperId ?? projectId ?? projectBoardId ?? _id
      return held.filter((each) => getDocument(each) === id).length
    }
    expect(await countHeld()).toBeGreaterThan(1)
    await ellen.send(
      update(type, id, (patches) => patches.removeByObject('members', { userId: priya.userId })),
      setVisibility(type, id, 'PUBLIC'),
    )
    expect(await countHeld()).toBe(0)
  },
)

test('a visitor who may add branches makes room for them, in that map only, and with the pictures that are there', async () => {
  const ellen = await TestClient.signIn(service.running)
  const visitor = await TestClient.visit(service.running)
  const paperId = documentId('care')
  const { paperItems } = (await visitor.call('GET', `/api/v2/papers/${paperId}`)).body
  const other = (await ellen.call('GET', `/api/v2/papers/${documentId('year')}`)).body.paperItems
  const places = [paperItems[1], other[1]].map(({ _id }) => {
    const coverImage = { position: { x: 1, y: 2 }, rotation: 3 }
    return { paperItemId: _id, relative: { x: 7, y: 7 }, coverImage }
  })
  const exchange = ({ coverImage, ...place }: (typeof places)[number]) => ({
    ...place,
    coverImage: { ...coverImage, largeUrl: 'http://elsewhere.test/other.png' },
  })
  const picture = { largeUrl: 'http://bench.test/own.png' }
  await ellen.send(
    update('PAPER_ITEM', paperItems[1]._id, (patches) => patches.update('coverImage', picture)),
  )
  const { results } = await visitor.send(
    create('PAPER_ITEM', { paperId, type: 'node', text: 'Beeswax', parentId: paperItems[0]._id }),
    { _id: 'layout', type: 'UPDATE_LAYOUT', data: { paperId, paperItems: places.map(exchange) } },
  )
  expect(results).toEqual([200, 200])
  const layout = (await ellen.receive()).find(({ type }) => type === 'UPDATE_LAYOUT')
  expect(layout?.data.paperItems).toEqual([places[0]])
  const after = (await ellen.call('GET', `/api/v2/papers/${paperId}`)).body.paperItems
  const { coverImage } = after.find(({ _id }: EntityRecord) => _id === paperItems[1]._id)
  expect(coverImage).toEqual({ ...picture, ...places[0]?.coverImage })
})

test('a visitor throws nothing apart', async () => {
  const ellen = await TestClient.signIn(service.running)
  const visitor = await TestClient.visit(service.running)
  const paperId = documentId('care')
  const find = async () =>
    (await ellen.call('GET', `/api/v2/papers/${paperId}`)).body.paperItems as EntityRecord[]
  const far = { x: 9e15, y: -9e15 }
  const branches = await find()
  const paperItems = branches.map(({ _id }) => {
    return { paperItemId: _id, relative: far, controlPoints: [far, far] }
  })
  await visitor.send({ _id: 'layout', type: 'UPDATE_LAYOUT', data: { paperId, paperItems } })
  const most = 2000 + 200 * branches.length
  const added = create('PAPER_ITEM', { _id: 'added', paperId, relative: far })
  await visitor.send(added)
  expect((await find()).find(({ _id }) => _id === 'added')?.relative).toEqual({ x: most, y: -most })
  await ellen.send(update('PAPER_ITEM', 'added', (patches) => patches.update('deleted', true)))
  const places = (await find()).map(({ relative, controlPoints }) => [relative, controlPoints])
  expect(places).toEqual(
    branches.map((each) => [{ x: most, y: -most }, each.controlPoints ?? null]),
  )
})

test('a visitor who takes the name of a member is told apart, a colleague of that name isn’t', async () => {
  const ellen = await TestClient.signIn(service.running)
  const id = documentId('year')
  const publicPermissions = { addBranch: true, comment: true }
  await ellen.send(
    update('PAPER', id, (patches) =>
      patches.update('visibility', 'PUBLIC').update('publicPermissions', publicPermissions),
    ),
  )
  const speakAs = async (fullname: string, visitor: TestClient) => {
    await visitor.call('POST', '/api/v2/update-user-fullname', { fullname })
    const comment = { _id: fullname, addedBy: visitor.userId, addedByObject: {}, text: 'I agree' }
    const branch = create('PAPER_ITEM', { paperId: id, createdByObject: {} })
    const { _id } = branch.data.attributes as EntityRecord
    await visitor.send(
      branch,
      update('PAPER_ITEM', _id, (patches) => patches.add('comments', comment)),
    )
    const { users, paperItems } = (await ellen.call('GET', `/api/v2/papers/${id}`)).body
    const { createdByObject, comments } = paperItems.find((each: EntityRecord) => each._id === _id)
    const held = users.find((each: EntityRecord) => each._id === visitor.userId)
    return [createdByObject, comments[0].addedByObject, held].map((each) => each.fullname)
  }
  const isCalled = (name: string) => [name, name, name]
  const visitor = await TestClient.visit(service.running)
  expect(await speakAs('Elle Marsh', visitor)).toEqual(isCalled('Elle Marsh'))
  // The second one has a letter that nobody sees, the third begins with a Cyrillic one, and comments show no more
  // than the last.
  for (const name of ['ellen  MARSH', 'Ellen Mar\u3164sh', '\u0415llen Marsh', 'ellen']) {
    expect(await speakAs(name, visitor)).toEqual(isCalled(`${name} (guest)`))
  }
  const colleague = await signUp()
  const members = [{ userId: ellen.userId }, { userId: colleague.userId }]
  const emails = ['visitor@elsewhere.test']
  await ellen.send(
    { _id: 'contact', type: 'ADD_CONTACTS', data: { emails } },
    create('DISCUSSION', { type: 'MULTI_USER', members }),
  )
  expect(await speakAs('Ellen Marsh', colleague)).toEqual(isCalled('Ellen Marsh'))
})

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

test('what members say about the tasks of a public board is for whoever joins them', async () => {
  const [type, id, list, key] = documents[1]
  const ellen = await TestClient.signIn(service.running)
  const visitor = await signUp()
  const task = taskId('autumn', 'Sketch the reading chair')
  const say = (text: string) => {
    const comment = { _id: text, text, addedBy: ellen.userId, addedAt: new Date().toISOString() }
    return ellen.send(update('TASK', task, (patches) => patches.add('comments', comment)))
  }
  const hear = async () => {
    const { body } = await visitor.call('GET', `/api/v2/projects/${id}`)
    const heard = JSON.stringify([await visitor.receive(), body])
    return ['Too dear', 'Much too dear'].filter((text) => heard.includes(`"${text}"`))
  }
  await ellen.send(setVisibility(type, id, 'PUBLIC'))
  await visitor.send(update('USER', visitor.userId, (patches) => patches.add(list, { [key]: id })))
  await say('Too dear')
  await say('Much too dear')
  expect(await hear()).toEqual([])
  const members = [{ _id: 'visitor', email: 'visitor@elsewhere.test' }]
  await ellen.send({ _id: 'x', type: 'ADD_PROJECT_MEMBERS', data: { projectId: id, members } })
  const news = JSON.stringify(await visitor.receive())
  expect([news.includes('Too dear'), await hear()]).toEqual([true, ['Too dear', 'Much too dear']])
})

test.each(documents)('what comes for a %s that has just gone is no error', async (...document) => {
  const [type, id, , key] = document
  const guest = await signUp()
  const members = [{ _id: 'guest', email: 'visitor@elsewhere.test' }]
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const chat = await findChat(ellen, id)
  const { tasks } = (await ellen.call('GET', `/api/v2/projects/${documentId('autumn')}`)).body
  const setDeleted = (isDeleted: boolean) =>
    ellen.send(update(type, id, (patches) => patches.update('deleted', isDeleted)))
  await setDeleted(true)
  const file = { _id: 'file', type: 'UPLOAD', filename: 'a.pdf', addedBy: priya.userId }
  const { results } = await priya.send(
    update(type, id, (patches) => patches.update('name', 'New')),
    update('DISCUSSION', chat._id, (patches) => patches.add('attachments', file)),
    create('REMINDER', { taskId: tasks[0]._id, userId: priya.userId, remindAt: null }),
    sayInChat(chat._id),
    { _id: 'x', type: `ADD_${type}_MEMBERS`, data: { [key]: id, members } },
  )
  expect(results).toEqual([200, 200, 200, 200, 200])
  expect(await guest.receive()).toEqual([])
  await setDeleted(false)
  const { discussionMessages } = (await ellen.call('GET', `/api/v2/discussions/${chat._id}`)).body
  expect(discussionMessages[0]).toMatchObject({ text: 'Hm', createdBy: priya.userId })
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
