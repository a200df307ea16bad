import type { GroupModel } from '../models/boards/GroupModel'
import type { DiscussionModel } from '../models/chats/DiscussionModel'
import type { TaskModel } from '../models/tasks/TaskModel'
import type { EntityAttributes } from './BaseModel'
import { PatchBuilder } from './PatchBuilder'
import { prepareEntities } from './preparing'
import { TestClient } from './testing/TestClient'

jest.spyOn(console, 'log').mockReturnValue()
const errors = jest.spyOn(console, 'error').mockReturnValue()

let client: TestClient

beforeEach(async () => {
  client = new TestClient()
  await client.start()
})

afterEach(() => client.written())

const record = (_id: string, attributes = {}) =>
  ({ _id, version: 1, createdAt: '2024-01-01T00:00:00.000Z', ...attributes }) as EntityAttributes

const load = (data: unknown) =>
  new Promise<void>((done) =>
    client.entityManager.loadEntities({ data, persistToDbCallback: done }),
  )

const replace = (data: unknown) =>
  new Promise<void>((done) =>
    client.entityManager.updateEntities({ data, persistToDbCallback: done }),
  )

const namesOf = (list: Iterable<{ get(name: 'name'): unknown }>) =>
  [...list].map((model) => model.get('name'))

const storedNames = async (type: 'TASK' | 'GROUP' | 'USER') =>
  (await client.stored(type)).map(({ name }) => name)

const rename = (entity: TaskModel, name: string) =>
  client.entityManager.updateEntity({
    entity,
    patches: new PatchBuilder<EntityAttributes>().update('name', name).getPatches(),
  })

test('a load adds what is missing and leaves what is held, unless the server is ahead', async () => {
  const first = [
    record('held', { name: 'H' }),
    record('old', { name: 'O' }),
    record('mine', { name: 'M' }),
  ]
  await load({ tasks: first })
  const tasks = client.entityManager.getCollection('TASK')
  const events: string[] = []
  tasks.on('all', (name: string) => events.push(name))
  rename(tasks.get('mine') as TaskModel, 'My edit')
  events.length = 0

  await load({
    tasks: [
      record('held', { name: 'H from a search' }),
      record('old', { name: 'O2', version: 2 }),
      record('mine', { name: 'M2', version: 2 }),
      record('new', { name: 'N' }),
    ],
  })
  expect(namesOf(tasks)).toEqual(['H', 'O2', 'My edit', 'N'])
  const refreshed = ['change:version', 'change:name', 'change']
  expect(events).toEqual([...refreshed, 'change:version', 'change', 'add'])
  expect((await storedNames('TASK')).sort()).toEqual(['H', 'My edit', 'N', 'O2'])
})

test('a task comes back to the board that the user had lost, unless they have moved it', async () => {
  const tasks = ['shown', 'moved'].map((id) => record(id, { projectId: 'board', groupId: 'group' }))
  const [shown, moved] = tasks.map((task) => ({ ...task, projectId: null, groupId: null }))
  await load({ tasks: [shown, { ...moved, projectId: 'board' }] })
  const held = client.entityManager.getCollection('TASK')
  const patches = new PatchBuilder<EntityAttributes>().update('projectId', null).getPatches()
  client.entityManager.updateEntity({ entity: held.get('moved') as TaskModel, patches })
  await load({ tasks })
  expect(held.models.map((task) => task.get('projectId'))).toEqual(['board', null])
  expect(held.get('shown')?.get('groupId')).toBe('group')
})

test('everything from the server counts as persisted, whichever way it comes', async () => {
  await load({ discussion: record('chat'), users: [record('u')] })
  const chat = client.entityManager.getCollection('DISCUSSION').get('chat')
  expect(chat?.isPersisted()).toBe(true)
  await replace({ discussions: [record('chat'), record('other')] })
  expect(
    client.entityManager.getCollection('DISCUSSION').models.map((each) => each.isPersisted()),
  ).toEqual([true, true])
})

test('categories come parents first; one is left out only when nothing could show it', async () => {
  const child = record('child', { name: 'child', parentId: 'p' })
  const parent = record('p', { name: 'p', parentId: null })
  const orphan = record('orphan', { name: 'orphan', parentId: 'gone' })
  await load({ groups: [child, parent, orphan] })
  await load({ groups: [record('late', { name: 'late', parentId: 'child' })] })
  expect(namesOf(client.entityManager.getCollection('GROUP'))).toEqual(['p', 'child', 'late'])
  expect(await storedNames('GROUP')).toEqual(['p', 'child', 'late'])
})

test('what happens while a replacement is prepared counts as if the answer had come later', async () => {
  const first = ['same', 'mine', 'moved', 'left'].map((id) => record(id, { name: id }))
  await load({ tasks: structuredClone(first) })
  const tasks = client.entityManager.getCollection('TASK')
  const heard: string[] = []
  tasks.on('all', (name: string, task: TaskModel) => heard.push(`${name} ${task.id}`))
  const data = { tasks: [record('new', { name: 'new' }), ...structuredClone(first)] }
  await new Promise<void>((done) => prepareEntities(client.entityManager, data, done))
  expect([namesOf(tasks), heard]).toEqual([['same', 'mine', 'moved', 'left'], []])

  rename(tasks.get('mine') as TaskModel, 'My edit')
  tasks.get('moved')?.set('name', 'What the answer knows better')
  tasks.remove('left')
  heard.length = 0
  await replace(data)
  expect(namesOf(tasks)).toEqual(['new', 'same', 'My edit', 'moved', 'left'])
  expect(heard).toEqual(['change:name moved', 'change moved', 'add new', 'add left'])
  expect((await storedNames('TASK')).sort()).toEqual(['My edit', 'left', 'moved', 'new', 'same'])
})

test('a replacement holds exactly what the payload holds', async () => {
  await load({ users: [record('a', { fullname: 'A' })], reminders: [record('r')] })
  const user = client.entityManager.getCollection('USER').get('a')
  const removed = jest.fn()
  client.entityManager.getCollection('REMINDER').on('remove', removed)
  await new Promise<void>((done) => client.entityManager.emptyEntityDatabases(done))
  await replace({
    user: record('a', { fullname: 'A2' }),
    users: [record('b')],
    tasks: [record('t')],
  })

  expect(client.entityManager.getCollection('USER').models).toEqual([user])
  expect(user?.get('fullname')).toBe('A2')
  expect(removed).toHaveBeenCalledTimes(1)
  expect(await client.stored('REMINDER')).toEqual([])
  expect(await client.stored('TASK')).toHaveLength(1)
})

test('what was deleted, here or by others, does not come back with a load', async () => {
  await load({ tasks: [record('mine'), record('theirs'), record('kept')] })
  const { entityManager } = client
  const tasks = entityManager.getCollection('TASK')
  const patches = new PatchBuilder<EntityAttributes>().update('deleted', true).getPatches()
  entityManager.updateEntity({ entity: tasks.get('mine') as TaskModel, patches })
  const answer = [record('mine'), record('theirs', { version: 2, deleted: true }), record('kept')]
  for (const take of [load, replace]) {
    await take({ tasks: answer })
    expect(tasks.pluck('_id')).toEqual(['kept'])
    expect((await client.stored('TASK')).map(({ _id }) => _id)).toEqual(['kept'])
  }
})

test('a chat that the user is leaving does not come back with a load', async () => {
  const { entityManager } = client
  const members = [{ userId: 'me' }, { userId: 'ann' }]
  await load({
    users: [record('me')],
    discussions: [record('chat', { type: 'MULTI_USER', members })],
  })
  entityManager.user = entityManager.getCollection('USER').get('me') ?? null
  const discussions = entityManager.getCollection('DISCUSSION')
  const entity = discussions.get('chat') as DiscussionModel
  const leave = new PatchBuilder<EntityAttributes>().removeByObject('members', { userId: 'me' })
  entityManager.updateEntity({ entity, patches: leave.getPatches() })
  discussions.remove(entity)
  for (const take of [load, replace]) {
    await take({ users: [record('me')], discussions: [record('chat', { members })] })
    expect(discussions.pluck('_id')).toEqual([])
  }
})

test('what the user makes while everything is replaced stays the same model', async () => {
  const { entityManager } = client
  const task = entityManager.addEntity({ entityType: 'TASK', attributes: { name: 'New' } })
  entityManager.addEntity({
    entityType: 'TASK',
    attributes: { name: 'Of others' },
    sendToServer: false,
  })
  const answer = { tasks: [record('t', { name: 'T' })] }
  await replace(answer)
  expect(namesOf(entityManager.getCollection('TASK'))).toEqual(['T', 'New'])
  expect(entityManager.getCollection('TASK').get(task.id)).toBe(task)
  expect(task.isPersisted()).toBeNull()
  client.outbound.confirmChange(client.outbound.messageQueue[0]?._id ?? '')
  await replace(answer)
  expect(namesOf(entityManager.getCollection('TASK'))).toEqual(['T'])
})

test('a category that the user has just put into a new one stays while everything is replaced', async () => {
  const { entityManager } = client
  await load({ groups: [record('old', { name: 'old' })] })
  const groups = entityManager.getCollection('GROUP')
  entityManager.addEntity({ entityType: 'GROUP', attributes: { _id: 'new', name: 'new' } })
  const patches = new PatchBuilder<EntityAttributes>().update('parentId', 'new').getPatches()
  entityManager.updateEntity({ entity: groups.get('old') as GroupModel, patches })
  await replace({ groups: [record('old', { name: 'old' })] })
  expect(namesOf(groups).sort()).toEqual(['new', 'old'])
})

test('a record that cannot be read costs only itself', async () => {
  await load({
    paperItems: [record('bad'), null, { text: 'x' }, record('ok', { type: 'node', paperId: 'm' })],
  })
  expect(client.entityManager.getCollection('PAPER_ITEM').pluck('_id')).toEqual(['ok'])
  expect(errors).toHaveBeenCalledWith('EM: skipping an unreadable entity', 'PAPER_ITEM', 'bad')
})

test('a start without the server finds everything as it was left', async () => {
  await load({
    projects: [record('board', { permissions: { project: { value: 'YES' } } }), record('other')],
    tasks: [record('t2', { createdAt: '2024-02-02' }), record('t1', { createdAt: '2024-01-01' })],
  })
  const { entityManager } = client
  const board = entityManager.getCollection('PROJECT').get('board')
  const other = entityManager.getCollection('PROJECT').get('other')
  if (board && other)
    for (const each of [board, other, board]) entityManager.setProjectLoaded(each, true)
  entityManager.setProjectNotLoaded('other')
  entityManager.addEntity({
    entityType: 'TASK',
    attributes: { _id: 'offline', name: 'made offline' },
  })
  await client.written()

  await client.restart()
  const projects = client.entityManager.getCollection('PROJECT')
  expect(projects.map(({ loaded }) => loaded)).toEqual([true, false])
  expect(projects.get('board')?.has('permissions')).toBe(true)
  const tasks = client.entityManager.getCollection('TASK')
  expect(tasks.pluck('_id')).toEqual(['t1', 't2', 'offline'])
  expect(tasks.map((task) => task.isPersisted())).toEqual([true, true, null])
})

describe('an entity asked for', () => {
  const retrieve = (id: string, options = {}) =>
    client.entityManager.retrieveEntityAsync({ type: 'DISCUSSION', id, ...options })

  test('is fetched when it is not held, or out of date', async () => {
    client.answers.set('chat', {
      status: 200,
      body: { discussion: record('chat', { name: 'New' }) },
    })
    const chat = await retrieve('chat')
    expect(chat.isPersisted()).toBe(true)
    expect(await retrieve('chat')).toBe(chat)
    expect(client.requests).toEqual(['chat'])

    chat.set({ dirty: true, name: 'Old' } as object)
    const fetched = await retrieve('chat')
    expect([fetched === chat, fetched.get('name')]).toEqual([false, 'New'])

    // Something on the way has answered in place of the service.
    fetched.set({ dirty: true } as object)
    client.answers.set('chat', { status: 200, body: null })
    await expect(retrieve('chat')).rejects.toMatchObject({ status: 200 })
    expect(client.entityManager.getCollection('DISCUSSION').get('chat')).toBe(fetched)
  })

  test.each([
    ['no answer', 'DISCUSSION', { status: 0, body: null }],
    [
      'an answer about something else',
      'DISCUSSION',
      { status: 200, body: { tasks: [record('t')] } },
    ],
    ['a type that cannot be fetched', 'IMPORT_JOB', { status: 200, body: {} }],
  ] as const)('fails with %s', async (_, type, answer) => {
    client.answers.set('x', answer)
    const persistToDbCallback = jest.fn()
    const response = await new Promise((error) => {
      client.entityManager.retrieveEntity({
        type,
        id: 'x',
        success: () => {},
        error,
        persistToDbCallback,
      })
    })
    expect(response).toMatchObject({ status: type === 'IMPORT_JOB' ? 0 : answer.status })
    await client.written()
    expect(persistToDbCallback).toHaveBeenCalledTimes(1)
  })

  test('is not waited for any more after an abort', async () => {
    const controller = new AbortController()
    const waiting = retrieve('slow', { signal: controller.signal })
    controller.abort()
    await expect(waiting).rejects.toThrow('Aborted')
    await expect(retrieve('next', { signal: controller.signal })).rejects.toThrow('Aborted')
    expect(client.requests).toEqual(['slow'])
  })
})

test('records of an older build are read by their kinds once', async () => {
  client.entityManager.loadEntities({
    data: { tasks: [record('t1', { name: 'sound' }), record('t2', { name: 'odd' })] },
  })
  await client.written()
  const odd = { ...record('t2'), name: 5, comments: [null], subtasks: [{ _id: 's' }] }
  client.entityManager.updateEntitiesInDB('TASK', [odd as never], { updateExisting: true })
  await client.written()

  await client.restart()
  const mended = { _id: 't2', name: '', comments: [], subtasks: [{ _id: 's', name: '' }] }
  expect(client.entityManager.getCollection('TASK').get('t2')?.attributes).toMatchObject(mended)
  expect(await client.stored('TASK')).toMatchObject([{ name: 'sound' }, mended])
})
