import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import { consentLogin, newcomerLogin, secondLogin } from '../demoLogin'
import { getChatId } from '../entities/ids'
import type { TaskRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const oak = taskId('autumn', 'Order oak for the first thirty tables')

let ellen: TestClient
let noor: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  noor = await TestClient.signIn(service.running, newcomerLogin.email)
  const own = { ownerUserId: noor.userId }
  await noor.send(
    create('PAPER', { _id: 'map', ...own }),
    create('PROJECT', { _id: 'board', ...own }),
    create('TASK', { _id: 'own' }),
  )
})

/** Whoever knows an id can name it; that opens nothing, and nobody hears of it. */
const roads = {
  'a link on a branch': () =>
    create('PAPER_ITEM', {
      paperId: 'map',
      type: 'node',
      linkedEntities: [{ entityId: oak, entityType: 'TASK' }],
    }),
  'a dependency': () =>
    create('DEPENDENCY', { projectId: 'board', predecessorTaskId: oak, successorTaskId: 'own' }),
  'a task that they are said to have given': () =>
    create('TASK', { assigned: [{ userId: noor.userId, byUserId: ellen.userId }] }),
  'a task for them': () =>
    create('TASK', { assigned: [{ userId: ellen.userId, byUserId: noor.userId }] }),
  'a chat with them': () =>
    create('DISCUSSION', {
      type: 'MULTI_USER',
      members: [{ userId: noor.userId }, { userId: ellen.userId }],
    }),
  'a group where they look for a chat of two': () =>
    create('DISCUSSION', {
      _id: getChatId([ellen.userId, 'somebody']),
      type: 'MULTI_USER',
      members: [{ userId: noor.userId }],
    }),
  'a board in the place of that of their map': () =>
    create('PROJECT', { ownerUserId: noor.userId, parentBoardId: documentId('year') }),
  'a task that they are said to have completed': () =>
    update('TASK', 'own', (patches) => patches.update('completedBy', ellen.userId)),
}

test.each(Object.entries(roads))("%s doesn't lead to strangers", async (_road, build) => {
  expect((await noor.send(build())).results).toEqual([403])
  expect(await ellen.receive()).toEqual([])
  const open = async (path: string) => (await noor.call('GET', `/api/v2/${path}`)).status
  expect([await open(`tasks/${oak}`), await open(`users/${ellen.userId}`)]).toEqual([403, 403])
})

test('a copy of a task goes to nobody whom its maker has nothing to do with', async () => {
  const grace = await TestClient.signIn(service.running, consentLogin.email)
  const members = [{ _id: 'noor', email: newcomerLogin.email }]
  const assigned = [{ userId: grace.userId, byUserId: ellen.userId }]
  await ellen.send(
    create('PAPER', { _id: 'shared', ownerUserId: ellen.userId }),
    { _id: 'invite', type: 'ADD_PAPER_MEMBERS', data: { paperId: 'shared', members } },
    create('TASK', { _id: 'linked', assigned }),
    create('PAPER_ITEM', {
      paperId: 'shared',
      linkedEntities: [{ entityId: 'linked', entityType: 'TASK' }],
    }),
  )
  await grace.receive()
  const copy = { _id: 'copy', type: 'DUPLICATE_TASK', data: { taskId: 'linked' } }
  expect((await noor.send(copy)).results).toEqual([200])
  expect(await grace.receive()).toEqual([])
})

test('a task of a public board stays with the board when a visitor links to it', async () => {
  const id = documentId('autumn')
  await ellen.send(update('PROJECT', id, (patches) => patches.update('visibility', 'PUBLIC')))
  const keep = update('USER', noor.userId, (patches) =>
    patches.add('publicProjects', { projectId: id }),
  )
  expect((await noor.send(keep, roads['a link on a branch']())).results).toEqual([200, 403])
})

test('an anonymous visitor has nothing of their own and writes to nobody', async () => {
  const visitor = await TestClient.visit(service.running)
  const emails = [secondLogin.email]
  const { results } = await visitor.send(
    create('PAPER', { ownerUserId: visitor.userId }),
    create('TASK', { name: 'Buy this!' }),
    { _id: 'invite', type: 'ADD_CONTACTS', data: { emails } },
  )
  expect(results).toEqual([403, 403, 403])
})

test('suggested people can be written to', async () => {
  const { contacts } = (await ellen.getInitialData()).user
  const { userId } = contacts.find(({ status }: { status: string }) => status === 'SUGGESTED')
  const members = [{ userId: ellen.userId }, { userId }]
  const { results } = await ellen.send(create('DISCUSSION', { type: 'MULTI_USER', members }))
  expect(results).toEqual([200])
})

test('who sees only assigned tasks of a board copies only those', async () => {
  const grace = await TestClient.signIn(service.running, consentLogin.email)
  const templateProjectId = documentId('autumn')
  await ellen.send(
    update('PROJECT', templateProjectId, (patches) => {
      const member = { userId: grace.userId }
      patches.updateByObject('members', member, 'permissionGroup', 'ASSIGNED_TASKS')
    }),
  )
  const data = { templateProjectId, destinationProjectId: 'copy', includeCompletedTasks: true }
  await grace.send(create('PROJECT', { _id: 'copy', ownerUserId: grace.userId }), {
    _id: 'import',
    type: 'IMPORT_TEMPLATE_INTO_PROJECT',
    data,
  })
  const { tasks } = (await grace.call('GET', '/api/v2/projects/copy')).body
  const names = tasks.map((task: TaskRecord) => task.name)
  expect(names).toContain('Write the assembly instructions')
  expect(names).not.toContain('Order oak for the first thirty tables')
})

test('who sees only assigned tasks hears of a dependency when both of its tasks are theirs', async () => {
  const grace = await TestClient.signIn(service.running, consentLogin.email)
  const projectId = documentId('autumn')
  const assigned = [{ userId: grace.userId, byUserId: ellen.userId }]
  const give = (id: string, to: object[]) =>
    update('TASK', id, (patches) => patches.update('assigned', to))
  const hearOfIt = async () => {
    const { dependencies } = (await grace.call('GET', `/api/v2/projects/${projectId}`)).body
    const isHeld = dependencies.some(({ _id }: { _id: string }) => _id === 'link')
    return [isHeld, JSON.stringify(await grace.receive()).includes('"link"')]
  }
  await ellen.send(
    create('TASK', { _id: 'first', projectId, assigned }),
    create('TASK', { _id: 'second', projectId }),
    create('DEPENDENCY', {
      _id: 'link',
      ...{ projectId, predecessorTaskId: 'first', successorTaskId: 'second' },
    }),
  )
  expect(await hearOfIt()).toEqual([false, false])
  await ellen.send(give('second', assigned))
  expect(await hearOfIt()).toEqual([true, true])
  await ellen.send(give('first', []))
  expect(await hearOfIt()).toEqual([false, false])
})

const invitations = {
  PROJECT: { messageType: 'ADD_PROJECT_MEMBERS', key: 'projectId', kind: 'NORMAL' },
  DISCUSSION: { messageType: 'ADD_DISCUSSION_MEMBERS', key: 'discussionId', kind: 'MULTI_USER' },
}

/** Ellen brings Priya and Noor together, who have nothing else in common. */
const bringTogether = (type: keyof typeof invitations, _id: string) => {
  const { messageType, key, kind } = invitations[type]
  const members = [secondLogin, newcomerLogin].map(({ email }) => ({ _id: email, email }))
  return ellen.send(
    create(type, {
      _id,
      type: kind,
      ownerUserId: ellen.userId,
      members: [{ userId: ellen.userId }],
    }),
    { _id: `invite to ${_id}`, type: messageType, data: { [key]: _id, members } },
  )
}

test.each([
  ['a chat is deleted', 'DISCUSSION', 'deleted'],
  ['a board is deleted', 'PROJECT', 'deleted'],
  ['one has left a board', 'PROJECT', 'left'],
] as const)('people who meet again after %s are told who the other is', async (_, type, end) => {
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  await bringTogether(type, 'first')
  if (type === 'PROJECT') {
    const assigned = [{ userId: priya.userId, byUserId: noor.userId }]
    await noor.send(create('TASK', { projectId: 'first', assigned }))
  }
  await ellen.send(
    update(type, 'first', (patches) => {
      if (end === 'deleted') patches.update('deleted', true)
      else patches.removeByObject('members', { userId: noor.userId })
    }),
  )
  // A new start brings nothing of what is over, nor of the people in it.
  await noor.register()
  const { users } = await noor.getInitialData()
  expect(users.map(({ _id }: { _id: string }) => _id)).not.toContain(priya.userId)
  await bringTogether('DISCUSSION', 'second')
  const attributes = expect.objectContaining({ _id: priya.userId, email: secondLogin.email })
  const data = expect.objectContaining({ type: 'USER', attributes })
  expect(await noor.receive()).toContainEqual(expect.objectContaining({ data }))
})

test('a task names who has given it, also when they have left its board since', async () => {
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  await bringTogether('PROJECT', 'first')
  const assigned = [{ userId: noor.userId, byUserId: priya.userId }]
  const task = create('TASK', { projectId: 'first' })
  await ellen.send(task)
  const { _id } = task.data.attributes as { _id: string }
  await priya.send(update('TASK', _id, (patches) => patches.update('assigned', assigned)))
  await priya.send(
    update('PROJECT', 'first', (patches) =>
      patches.removeByObject('members', { userId: priya.userId }),
    ),
  )
  const timestamp = new Date(Date.now() + 60_000).toISOString()
  await noor.send({ _id: 'read', type: 'DISMISS_ALL_NOTIFICATIONS', data: { timestamp } })
  const { users } = await noor.getInitialData()
  expect(users).toContainEqual(expect.objectContaining({ _id: priya.userId }))
})
