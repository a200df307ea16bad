import { Store } from '../basics/disk/store'
import type { TaskModel } from '../models/tasks/TaskModel'
import type { BaseModel, EntityAttributes } from './BaseModel'
import { TestClient } from './testing/TestClient'

jest.spyOn(console, 'log').mockReturnValue()
jest.spyOn(console, 'error').mockReturnValue()

let client: TestClient

beforeEach(async () => {
  client = new TestClient()
  await client.start()
})

afterEach(() => client.written())

const task = (_id: string, attributes = {}) => ({ _id, ...attributes }) as EntityAttributes

const write = (attributes: EntityAttributes, options = {}) =>
  client.entityManager.updateEntityInDB('TASK', attributes, options)

/** The mark of an update stays after a failed write, so nobody can wait for its end. */
const nextTurns = () => new Promise((resolve) => setTimeout(resolve, 50))

const isUpdating = () => new Promise((done) => Store.get('dbUpdateInProgress', done))

test('a list adds what is missing; a single write replaces, unless told not to', async () => {
  write(task('a', { name: 'A' }))
  client.entityManager.updateEntitiesInDB('TASK', [
    task('a', { name: 'other' }),
    task('b'),
    task('c'),
  ])
  const persistToDbCallback = jest.fn()
  write(task('a', { name: 'other' }), { updateExisting: false, persistToDbCallback })
  write(task('b', { name: 'B' }))
  write(task('c', { deleted: true }))
  expect(await client.stored('TASK')).toEqual([task('a', { name: 'A' }), task('b', { name: 'B' })])
  expect(persistToDbCallback).toHaveBeenCalledTimes(1)
  write(task('c'))
  expect(await client.stored('TASK')).toHaveLength(3)
})

test('writes end in their order, and store an entity as it is when they run', async () => {
  const ends: string[] = []
  const changing = task('b', { name: 'early' })
  for (const attributes of [task('a'), changing, task('c')]) {
    write(attributes, { persistToDbCallback: () => ends.push(attributes._id) })
  }
  changing.name = 'late'
  expect(await isUpdating()).toBe(true)
  expect((await client.stored('TASK')).map(({ name }) => name)).toEqual([
    undefined,
    'late',
    undefined,
  ])
  expect(ends).toEqual(['a', 'b', 'c'])
})

test('an emptied database does not get back what was waiting to be written', async () => {
  const dropped = jest.fn()
  write(task('a'))
  write(task('b'), { persistToDbCallback: dropped })
  client.entityManager.emptyDatabase('TASK', () => write(task('new')))
  expect(dropped).toHaveBeenCalledTimes(1)
  expect(await client.stored('TASK')).toEqual([task('new')])
})

test('a removal comes after the writes that were asked for before it', async () => {
  client.entityManager.updateEntitiesInDB('TASK', [task('a'), task('b')])
  write(task('a'))
  await new Promise<void>((done) => client.entityManager.removeEntitiesFromDB('TASK', ['a'], done))
  expect(await client.stored('TASK')).toEqual([task('b')])
})

test('a failed write is passed over, and the next start loads all data again', async () => {
  // The first one is that of the update mark.
  client.disk.failWrites(2)
  const ended = jest.fn()
  write(task('a'), { persistToDbCallback: ended })
  await new Promise<void>((done) => write(task('b'), { persistToDbCallback: done }))
  expect(ended).toHaveBeenCalledTimes(1)
  expect(await isUpdating()).toBe(true)
  await new Promise<void>((done) => client.entityManager.emptyEntityDatabases(done))
  await client.written()
  expect(await isUpdating()).toBe(false)
})

test('what a full disk had no room for is written as soon as there is some', async () => {
  const { entityManager } = client
  const tasks = entityManager.getCollection('TASK')
  const attributes = ['changed', 'gone', 'other'].map((id) => task(id, { name: id }))
  entityManager.loadEntities({ data: { tasks: attributes } })
  await client.written()
  const rename = (id: string, name: string) => {
    const patches = [{ op: 'UPDATE' as const, path: '/name', value: name }]
    entityManager.updateEntity({ entity: tasks.get(id) as TaskModel, patches, sendToServer: false })
  }
  client.disk.failWrites(1000)
  rename('changed', 'missed')
  await nextTurns()
  tasks.remove('gone')
  entityManager.removeEntitiesFromDB('TASK', ['gone'])
  entityManager.loadEntities({ data: { tasks: [task('new', { name: 'new' })] } })
  await nextTurns()
  client.disk.failWrites(0)
  rename('other', 'written')
  await nextTurns()
  await client.restart()
  const names = client.entityManager.getCollection('TASK').pluck('name')
  expect(names.sort()).toEqual(['missed', 'new', 'written'])
  await new Promise<void>((done) => client.entityManager.emptyEntityDatabases(done))
})

test('what a load has taken away while the disk was full does not come back after a restart', async () => {
  const { entityManager } = client
  entityManager.loadEntities({ data: { tasks: [task('left'), task('gone')] } })
  await client.written()
  client.disk.failWrites(1000)
  entityManager.databaseQueue.gather(() => {
    entityManager.emptyEntityDatabases(() => {})
    entityManager.updateEntities({ data: { tasks: [task('left')] } })
  })
  await nextTurns()
  client.disk.failWrites(0)
  entityManager.loadEntities({ data: { tasks: [task('new')] } })
  await nextTurns()
  await client.restart()
  expect(client.entityManager.getCollection('TASK').pluck('_id').sort()).toEqual(['left', 'new'])
  await new Promise<void>((done) => client.entityManager.emptyEntityDatabases(done))
})

test('a dropped entity manager lets go of everything and writes no more', async () => {
  const ended = jest.fn()
  for (const id of ['a', 'b', 'c']) write(task(id), { persistToDbCallback: ended })
  const { databases } = client.entityManager
  const database = databases.TASK
  client.entityManager.resetDatabaseQueue()
  expect(ended).toHaveBeenCalledTimes(3)
  client.entityManager.addEntity({
    entityType: 'TASK',
    attributes: task('late'),
    sendToServer: false,
  })
  await client.written()
  expect(ended).toHaveBeenCalledTimes(3)
  const stored = await new Promise((done) => database?.findAll((_, documents) => done(documents)))
  expect(stored).toEqual([task('a')])
})

test('of a large map only the entries that have changed are written', async () => {
  const at = (hour: number) => `2026-01-05T${hour}:00:00.000Z`
  const marks = Object.fromEntries(Array.from({ length: 500 }, (_, each) => [`u${each}`, at(10)]))
  const { entityManager } = client
  const name = 'lastSeenDiscussionMessageCreatedAts'
  const attributes = { _id: 'chat', [name]: marks }
  entityManager.addEntity({ entityType: 'DISCUSSION', attributes, sendToServer: false })
  await client.written()
  const entity = entityManager.getCollection('DISCUSSION').get('chat') as BaseModel
  const { u0: _left, ...others } = marks
  const length = async () => (await client.disk.readText('/documents/db/DISCUSSION.db')).length
  for (const [value, mostWritten] of [
    [{ ...marks, u7: at(11), new: at(11) }, 200],
    [{ ...marks, u7: at(11), new: at(12) }, 200],
    // That somebody has gone is told by the whole.
    [others, 100_000],
  ] as const) {
    const before = await length()
    const patches = [{ op: 'UPDATE' as const, path: `/${name}`, value }]
    entityManager.updateEntity({ entity, patches, sendToServer: false })
    expect((await client.stored('DISCUSSION'))[0]?.[name]).toEqual(value)
    expect((await length()) - before).toBeLessThan(mostWritten)
  }
})
