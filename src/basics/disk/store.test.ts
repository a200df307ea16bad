import {
  createMemoryFiles,
  useFiles as insertDisk,
  type MemoryFiles,
} from '../../platform/files/index.node'
import { nextTurn } from '../../platform/turn'
import { Store } from './store'

const lines = jest.spyOn(console, 'log')
const warnings = jest.spyOn(console, 'warn').mockReturnValue()
const errors = jest.spyOn(console, 'error').mockReturnValue()

let disk: MemoryFiles

const finished = <T>(ask: (done: (value: T) => void) => void) => new Promise<T>(ask)
const get = (key: string) => finished((done) => Store.get(key, done))
const set = (key: string, value: unknown) => finished((done) => Store.set(key, value, done))
const start = () => finished(Store.setup.bind(Store))

function restart() {
  disk = disk.restart()
  insertDisk(disk)
  return start()
}

beforeEach(async () => {
  lines.mockReset()
  disk = createMemoryFiles()
  insertDisk(disk)
  await start()
})

test('gives each value back, also after a restart, and null for an unknown key', async () => {
  const values = { off: false, number: 0, list: ['a', { b: null }], none: null }
  const pairs = Object.entries(values)
  await finished((done) => Store.setMulti(pairs, done))
  await set('number', 1)
  for (const isRestarted of [false, true]) {
    if (isRestarted) await restart()
    const found = await finished((done) =>
      Store.getMulti(['off', 'unknown', 'number', 'list'], (...all) => done(all)),
    )
    expect(found).toEqual([false, null, 1, values.list])
  }
})

test('what a caller does to a value stays with the caller', async () => {
  const list = ['a']
  await set('list', list)
  list.push('b')
  ;((await get('list')) as string[]).push('c')
  expect(await get('list')).toEqual(['a'])
})

test('changes of one key asked for together all count', async () => {
  const add = (id: string) =>
    finished((done) => Store.change<string[]>('ids', (ids) => [...(ids ?? []), id], done))
  await Promise.all([
    add('a'),
    add('b'),
    finished((done) => Store.change('ids', () => undefined, done)),
  ])
  await restart()
  expect(await get('ids')).toEqual(['a', 'b'])
})

test('what a full disk had no room for is set, or forgotten, once there is some', async () => {
  await set('forgotten', 1)
  disk.failWrites(2)
  Store.forget(['forgotten'])
  await finished((done) => Store.whenWritten(() => done(null)))
  await set('missed', 1)
  await set('other', 1)
  await finished((done) => Store.whenWritten(() => done(null)))
  await restart()
  expect([await get('forgotten'), await get('missed')]).toEqual([null, 1])
})

test('logging out forgets all but counters and marks', async () => {
  const kept = ['stats[U1].rateBrisko.tapped', 'dbUpdateInProgress', 'migration.complete']
  const forgotten = [
    'stats[device]',
    'stats[U 1].a',
    'clientId',
    'channelId',
    'xmigration.complete',
  ]
  await finished((done) =>
    Store.setMulti(
      [...kept, ...forgotten].map((key) => [key, true]),
      done,
    ),
  )
  await finished((done) => Store.clear(done))
  for (const isRestarted of [false, true]) {
    if (isRestarted) await restart()
    const found = await finished((done) => Store.getRawDatabase().findAll((_, all) => done(all)))
    expect(found).toEqual(kept.map((key) => ({ _id: key, key, value: true })))
    expect(await get('clientId')).toBeNull()
  }
  await finished((done) => Store.getRawDatabase().remove(kept.slice(0, 1), done))
  expect(await get('stats[U1].rateBrisko.tapped')).toBeNull()
})

test('the mark of an update in progress stands from the first beginning to the last end', async () => {
  const written = () => lines.mock.calls.filter(([, key]) => key === 'dbUpdateInProgress')
  const mark = (value: boolean) => ['Store: Set', 'dbUpdateInProgress', value]
  Store.setDbUpdateInProgress()
  const end = Store.beginDbUpdate()
  Store.setDbUpdateInProgress()
  Store.unsetDbUpdateInProgress()
  end()
  end()
  expect(written()).toEqual([mark(true)])
  Store.unsetDbUpdateInProgress()
  const endNext = Store.beginDbUpdate()
  await new Promise<void>(nextTurn)
  expect(written()).toEqual([mark(true)])
  endNext()
  await new Promise<void>(nextTurn)
  expect(written()).toEqual([mark(true), mark(false)])

  Store.unsetDbUpdateInProgress()
  expect(warnings).toHaveBeenCalledWith(
    'Did not expect dbUpdateInProgress to be less than zero. dbUpdateInProgress=-1.',
  )
  const endAfterCrash = Store.beginDbUpdate()
  expect(written()).toHaveLength(3)
  await get('dbUpdateInProgress')
  await restart()
  expect(await get('dbUpdateInProgress')).toBe(true)
  endAfterCrash()
  expect(await get('dbUpdateInProgress')).toBe(true)
})

test('a rewrite cut off before its last step loses nothing, and a failed start says so', async () => {
  await set('clientId', 'c1')
  await disk.rename('/documents/db/STORE.db', '/documents/db/STORE.db~')
  expect(await restart()).toBeNull()
  expect(await get('clientId')).toBe('c1')

  jest.spyOn(disk, 'readText').mockRejectedValueOnce(new Error('locked'))
  expect(await start()).toEqual(new Error('locked'))
  expect(errors).toHaveBeenCalledWith('Store: error loading DB STORE', new Error('locked'))
})

test('the log shows no secret', async () => {
  await set('authToken', 'secret')
  await set('authToken', '')
  await set('linkForUser', { url: 'https://app.tovra.test/projects/new?name=Secret' })
  expect(lines.mock.calls.slice(-3)).toEqual([
    ['Store: Set', 'authToken', '<REDACTED>'],
    ['Store: Set', 'authToken', ''],
    ['Store: Set', 'linkForUser', '<REDACTED>'],
  ])
})

test('a long text that is stored again and again doesn’t make the file grow for ever', async () => {
  const text = 'a'.repeat(100_000)
  let longest = 0
  for (let i = 0; i < 40; i += 1) {
    await set('draft:ann:notes:a', text + i)
    const file = await disk.readText('/documents/db/STORE.db')
    longest = Math.max(longest, file?.length ?? 0)
  }
  expect(longest).toBeLessThan(1_500_000)
  await restart()
  expect(await get('draft:ann:notes:a')).toBe(`${text}39`)
})
