import type { TaskModel } from '../models/tasks/TaskModel'
import { listPatches } from '../sync/messages'
import type { BaseModel, EntityAttributes } from './BaseModel'
import type { MessageType } from './Message'
import { type AnyPatchBuilder, PatchBuilder } from './PatchBuilder'
import { TestClient } from './testing/TestClient'

jest.spyOn(console, 'log').mockReturnValue()
jest.spyOn(console, 'error').mockReturnValue()

let client: TestClient

beforeEach(async () => {
  client = new TestClient()
  await client.start()
})

afterEach(() => client.written())

const ID = '11111111-1111-4111-8111-111111111111'

const addTask = (attributes: Record<string, unknown> = {}, options = {}): TaskModel =>
  client.entityManager.addEntity({
    entityType: 'TASK',
    attributes: { _id: ID, name: 'A', version: 3, ...attributes },
    sendToServer: false,
    ...options,
  })

const rename = (name: string) =>
  new PatchBuilder<EntityAttributes>().update('name', name).getPatches()

const recordEvents = (source: BaseModel) => {
  const events: string[] = []
  source.on('all', (name: string) => events.push(name))
  return events
}

test('a rename shows at once, is queued for the server and reaches the disk', async () => {
  const task = addTask()
  const seen: unknown[] = []
  client.entityManager
    .getCollection('TASK')
    .on('change:name', (model: TaskModel, value: string) => {
      seen.push([model.previous('name'), value, client.messages.length])
    })
  const patches = new PatchBuilder<EntityAttributes>().update('name', 'B')
  client.entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
  patches.update('notes', 'added by a caller that goes on with its builder')

  expect(seen).toEqual([['A', 'B', 0]])
  expect(task.getVersion()).toBe(3)
  const sent = { type: 'TASK', id: ID, patches: [{ op: 'UPDATE', path: '/name', value: 'B' }] }
  expect(client.messages).toEqual([{ type: 'UPDATE_ENTITY', data: sent }])
  expect(await client.stored('TASK')).toEqual([expect.objectContaining({ _id: ID, name: 'B' })])

  const remote = new PatchBuilder<EntityAttributes>()
    .update('status', 'IN_PROGRESS')
    .update('version', 4)
  client.entityManager.updateEntity({
    entity: task,
    patches: remote.getPatches(),
    sendToServer: false,
  })
  expect([task.get('status'), task.getVersion()]).toEqual(['IN_PROGRESS', 4])
  expect(client.messages).toHaveLength(1)
})

test('a later text takes the place of an earlier one, unless the service is to copy that', () => {
  const entity = addTask({ projectId: 'board' })
  const write = (name: string) => {
    const begun = { text: entity.get('name'), version: 3 }
    client.entityManager.updateEntity({ entity, patches: rename(name), begun })
  }
  const request = (messageType: MessageType, data: Record<string, unknown>) =>
    client.entityManager.queueCustomMessage({ messageType, data })
  write('B')
  request('DUPLICATE_TASK', { taskId: ID })
  write('C')
  request('IMPORT_TEMPLATE_INTO_PROJECT', { templateProjectId: 'other' })
  write('D')
  request('IMPORT_TEMPLATE_INTO_PROJECT', { templateProjectId: 'board' })
  write('E')
  const texts = client.outbound.messageQueue.flatMap(listPatches)
  expect(texts.map(({ value }) => value)).toEqual(['B', 'D', 'E'])
})

test('what has left the device stays away, whoever still changes it', async () => {
  const task = addTask()
  expect(await client.stored('TASK')).toHaveLength(1)
  client.entityManager.getCollection('TASK').remove(task)
  client.entityManager.removeEntitiesFromDB('TASK', [ID])
  client.entityManager.updateEntity({ entity: task, patches: rename('B') })
  expect(await client.stored('TASK')).toEqual([])
})

test('what is created is sent without its rights, and stored with them', async () => {
  const attributes = {
    name: 'Board',
    permissions: { project: { value: 'YES' } },
    createdAt: new Date(0),
  }
  const board = client.entityManager.addEntity({ entityType: 'PROJECT', attributes })
  const [message] = client.outbound.messageQueue
  expect(message).toMatchObject({
    type: 'CREATE_ENTITY',
    timestamp: '1970-01-01T00:00:00.000Z',
    data: { type: 'PROJECT', version: 1, attributes: { _id: board.id, name: 'Board' } },
  })
  expect(message?.data.attributes).not.toHaveProperty('permissions')
  expect(await client.stored('PROJECT')).toEqual([
    expect.objectContaining({ permissions: attributes.permissions }),
  ])
  const another = client.entityManager.addEntity({ entityType: 'PROJECT', attributes })
  expect(another.id).not.toBe(board.id)
})

test('adding what is held gives the held model and leaves it as it is', async () => {
  const task = addTask()
  const events = recordEvents(task)
  expect(addTask({ name: 'Other' }, { sendToServer: true })).toBe(task)
  expect(events).toEqual([])
  expect(client.messages[0]?.data).toMatchObject({ attributes: { name: 'A' } })
  expect(await client.stored('TASK')).toEqual([expect.objectContaining({ name: 'A' })])
})

test('every change tells when it is on disk, or at once when it is not written', async () => {
  const ends: string[] = []
  const end = (name: string) => () => ends.push(name)
  const task = addTask({}, { persistToDbCallback: end('add') })
  client.entityManager.updateEntity({
    entity: task,
    patches: rename('B'),
    persistToDbCallback: end('update'),
  })
  addTask({ _id: 'memory' }, { persistToDb: false, persistToDbCallback: end('memory only') })
  expect(ends).toEqual(['memory only'])
  await client.written()
  expect(ends).toEqual(['memory only', 'add', 'update'])
})

test('a batch goes out together, and reports once when all of it is on disk', async () => {
  const task = addTask()
  const { entityManager } = client
  const batchId = entityManager.beginBatch()
  const update = () => entityManager.updateEntity({ entity: task, patches: rename('B'), batchId })
  const add = () =>
    entityManager.addEntity({ entityType: 'REMINDER', attributes: { taskId: ID }, batchId })
  expect(entityManager.addBatchItemOrRollback({ batchId, addItem: update })).toBe(1)
  expect(entityManager.addBatchItemOrRollback({ batchId, addItem: add })).toBe(2)
  expect(task.get('name')).toBe('B')
  expect(client.messages).toEqual([])

  const persistToDbCallback = jest.fn()
  entityManager.commitBatch({ batchId, persistToDbCallback })
  expect(client.messages.map(({ type }) => type)).toEqual(['UPDATE_ENTITY', 'CREATE_ENTITY'])
  expect(persistToDbCallback).not.toHaveBeenCalled()
  expect(await client.stored('REMINDER')).toHaveLength(1)
  expect(persistToDbCallback).toHaveBeenCalledTimes(1)
})

test('a batch that fails leaves everything as it was before it', async () => {
  const task = addTask()
  const { entityManager } = client
  const batchId = entityManager.beginBatch()
  const attempt = (addItem: () => unknown) =>
    entityManager.addBatchItemOrRollback({ batchId, addItem })
  const update = (patches: AnyPatchBuilder) => () =>
    entityManager.updateEntity({ entity: task, patches: patches.getPatches(), batchId })
  attempt(
    update(new PatchBuilder<EntityAttributes>().update('name', 'B').update('lateAttribute', 1)),
  )
  attempt(update(new PatchBuilder<EntityAttributes>().update('name', 'C')))
  attempt(() => addTask({ _id: 'new' }, { batchId }))
  attempt(() => addTask({}, { batchId }))
  task.on('change:notes', () => {
    throw new Error('a listener fails')
  })
  expect(attempt(update(new PatchBuilder<EntityAttributes>().update('notes', 'N')))).toBe(false)

  expect(task.toJSON()).toMatchObject({ name: 'A', notes: '' })
  expect(task.toJSON()).not.toHaveProperty('lateAttribute')
  expect(entityManager.getCollection('TASK').models).toEqual([task])
  expect(client.messages).toEqual([])
  const persistToDbCallback = jest.fn()
  entityManager.commitBatch({ batchId, persistToDbCallback })
  expect(persistToDbCallback).toHaveBeenCalled()
  expect(client.messages).toEqual([])
  expect(await client.stored('TASK')).toEqual([expect.objectContaining({ name: 'A' })])
})

test('who made a branch goes with it for members who do not know them', () => {
  client.entityManager.addEntity({
    entityType: 'USER',
    attributes: { _id: 'me', fullname: 'Ada Lovelace' },
    sendToServer: false,
  })
  const branch = client.entityManager.addEntity({
    entityType: 'PAPER_ITEM',
    attributes: { type: 'node', paperId: 'map', createdBy: 'me' },
    populateCreatedByObject: true,
  })
  expect(branch.get('createdByObject')).toEqual({
    _id: 'me',
    fullname: 'Ada Lovelace',
    avatarUrl: null,
    avatarPalette: null,
  })
})
