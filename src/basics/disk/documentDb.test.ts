import {
  createMemoryFiles,
  useFiles as insertDisk,
  type MemoryFiles,
} from '../../platform/files/index.node'
import { DocumentDatabase } from './documentDb'

interface Doc {
  _id: string
  text?: string
  sent?: boolean
}

const FILE = 'TEST.db'
const PATH = '/documents/db/TEST.db'

const warnings = jest.spyOn(console, 'warn')
jest.spyOn(console, 'error').mockReturnValue()

let disk: MemoryFiles

beforeEach(() => {
  disk = createMemoryFiles()
  insertDisk(disk)
  warnings.mockReset()
})

function open(): Promise<DocumentDatabase<Doc>> {
  const database = new DocumentDatabase<Doc>(FILE)
  return new Promise((resolve, reject) => {
    database.load((error) => (error ? reject(error) : resolve(database)))
  })
}

/** What the next process finds. */
function reopen(): Promise<DocumentDatabase<Doc>> {
  disk = disk.restart()
  insertDisk(disk)
  return open()
}

function find(database: DocumentDatabase<Doc>): Promise<Doc[]> {
  return new Promise((resolve, reject) => {
    database.findAll((error, documents) => (error ? reject(error) : resolve(documents)))
  })
}

/** The file without what it says of itself. */
const readLines = async () => (await disk.readText(PATH)).replace(/^\["file",.*\n/, '')

const finished = (ask: (done: () => void) => void) => new Promise<void>((done) => ask(done))

/** Chance that is the same in every run. */
function createDice(seed: number): (sides: number) => number {
  let state = seed
  return (sides) => {
    state = (state * 48271) % 2147483647
    return state % sides
  }
}

type Change = (database: DocumentDatabase<Doc>, model: History, done: () => void) => void

/** A map that remembers each state it has been in. */
class History extends Map<string, Doc> {
  readonly states: Doc[][] = [[]]

  override set(id: string, document: Doc): this {
    super.set(id, document)
    return this.remember()
  }

  /** One step, of which no half may ever be found; they come last. */
  setTogether(documents: Doc[]): void {
    for (const document of documents) {
      super.delete(document._id)
      super.set(document._id, document)
    }
    this.remember()
  }

  replaceAll(documents: Doc[]): void {
    super.clear()
    this.setTogether(documents)
  }

  override delete(id: string): boolean {
    const isGone = super.delete(id)
    this.remember()
    return isGone
  }

  override clear(): void {
    super.clear()
    this.remember()
  }

  private remember(): this {
    this.states.push([...this.values()])
    return this
  }
}

const IDS = ['a', 'b', 'c', 'quote"d', 'ü', 'f']

/** A random change, made to a database and to a plain map. */
function rollChange(dice: (sides: number) => number, serial: number): Change {
  const id = IDS[dice(IDS.length)] as string
  const other = IDS[dice(IDS.length)] as string
  const doc = { _id: id, text: `${serial} 会議\n`.repeat(dice(4)) }
  const changes: Change[] = [
    (database, model, done) => {
      model.set(id, doc)
      database.put(doc, done)
    },
    (database, model, done) => {
      const late = { text: doc.text, _id: other }
      model.set(id, doc).set(other, late)
      database.insert([doc, late], done)
    },
    (database, model, done) => {
      model.setTogether([doc, { _id: other }])
      database.insertTogether([doc, { _id: other }], done)
    },
    (database, model, done) => {
      model.replaceAll([doc, { _id: 'new' }])
      database.removeAll()
      database.insert([doc, { _id: 'new' }], done)
    },
    (database, model, done) => {
      const fields = { sent: [true, false, undefined][dice(3)] }
      const stored = model.get(id)
      if (stored) model.set(id, JSON.parse(JSON.stringify({ ...stored, ...fields })))
      database.update(id, fields, done)
    },
    (database, model, done) => {
      model.delete(id)
      model.delete(other)
      database.remove([id, other], done)
    },
    (database, model, done) => {
      if (dice(3) === 0) {
        model.clear()
        database.removeAll(done)
      } else {
        database.compact(done)
      }
    },
  ]
  return changes[dice(changes.length)] as Change
}

test.each([1, 2, 3, 4, 5])(
  'holds what a map would hold, also after restarts (seed %i)',
  async (seed) => {
    const dice = createDice(seed)
    const model = new History()
    let database = await open()
    for (let step = 0; step < 400; step += 1) {
      const change = rollChange(dice, step)
      const isWaitedFor = dice(2) === 0
      const work = finished((done) => change(database, model, done))
      if (isWaitedFor) await work
      expect(IDS.filter((id) => database.has(id))).toEqual(IDS.filter((id) => model.has(id)))
      expect(database.count()).toBe(model.size)
      if (dice(10) > 0) continue
      await work
      if (dice(2) === 0) database = await reopen()
      expect(await find(database)).toStrictEqual([...model.values()])
    }
  },
)

const byId = (documents: Doc[]) => new Map(documents.map((document) => [document._id, document]))

async function passTurns(count: number): Promise<void> {
  for (let turn = 0; turn < count; turn += 1) await null
}

/** Changes and compactions, of which some wait for the disk and others pile up. */
async function live(model: History, seed: number, confirm: (state: number) => void): Promise<void> {
  const dice = createDice(seed)
  const database = await open()
  for (let step = 0; step < 25; step += 1) {
    const change = rollChange(dice, step)
    const work = finished((done) => change(database, model, done))
    const state = model.states.length - 1
    const isOnDisk = work.then(() => confirm(state))
    if (dice(3) > 0) await isOnDisk
  }
  await finished((done) => database.compact(done))
}

/** Lets the power go after so many changes of the disk; tells whether it went before the end. */
async function crash(seed: number, changes: number, writtenShare: number): Promise<boolean> {
  const model = new History()
  let confirmed = 0
  disk = createMemoryFiles()
  insertDisk(disk)
  disk.cutPowerAfter(changes, writtenShare)
  const life = live(model, seed, (state) => {
    confirmed = state
  })
  const isCut = await Promise.race([life.then(() => false), disk.powerCut.then(() => true)])

  const found = await find(await reopen())
  expect(model.states.slice(confirmed)).toContainEqual(found)

  const database = await reopen()
  await finished((done) => database.put({ _id: 'later' }, done))
  expect(await find(await reopen())).toEqual([...found, { _id: 'later' }])
  return isCut
}

test.each([0, 0.4, 1])(
  'loses nothing confirmed when the power goes (%d of a write done)',
  async (share) => {
    for (const seed of [1, 2, 3, 4, 5, 6]) {
      for (let changes = 0; await crash(seed, changes, share); ) changes += 1
    }
  },
)

test('pages that close keep what they were still writing', async () => {
  const outcomes: [found: Doc[], expected: Doc[]][] = []
  for (let seed = 1; seed <= 300; seed += 1) {
    const dice = createDice(seed)
    const model = new History()
    disk = createMemoryFiles()
    for (const _ of ['first page', 'second', 'third']) {
      insertDisk(disk)
      // A full disk doesn't take what the last page has left.
      if (disk.lastWords.get(PATH) && dice(2) === 0) disk.failWrites(1)
      const database = new DocumentDatabase<Doc>(FILE)
      database.load(() => {})
      for (let step = dice(8); step >= 0; step -= 1) {
        // It may have been out of sight before.
        if (dice(4) === 0) disk.leave()
        await passTurns(dice(8))
        rollChange(dice, step)(database, model, () => {})
        const held = [...model.values()]
        if (dice(4) === 0) database.findAll((_error, found) => outcomes.push([found, held]))
      }
      disk.leave()
      await passTurns(1)
      disk = disk.restart()
      // What the page has begun ends before the next one is opened.
      await passTurns(20)
    }
    outcomes.push([await find(await reopen()), [...model.values()]])
    expect(disk.lastWords.get(PATH)).toBe('')
  }
  const [found, expected] = [0, 1].map((side) =>
    outcomes.map((outcome) => byId(outcome[side] ?? [])),
  )
  expect(found).toStrictEqual(expected)
})

test('a crash brings nothing back that an earlier page has left over later changes', async () => {
  for (let changes = 0, isCut = true; isCut; changes += 1) {
    disk = createMemoryFiles()
    insertDisk(disk)
    disk.lastWords.keep(PATH, '{"_id":"a"}\n')
    disk.failWrites(1)
    disk.cutPowerAfter(changes, 1)
    const work = open().then(async (database) => {
      await passTurns(9)
      database.removeAll()
      return finished((done) => database.put({ _id: 'b' }, done))
    })
    isCut = await Promise.race([work.then(() => false), disk.powerCut.then(() => true)])
    expect([['a'], ['b']]).toContainEqual((await find(await reopen())).map(({ _id }) => _id))
  }
})

test('a full disk costs the failed change only', async () => {
  const database = await open()
  const outcomes: string[] = []
  const write = (id: string, text: string) =>
    finished((done) => {
      database.put({ _id: id, text }, (error, count) => {
        outcomes.push(`${id} ${text} ${error ? 'failed' : count}`)
        done()
      })
    })
  await write('a', 'old')
  disk.failWrites(2, 0.7)
  await write('a', 'new')
  await write('b', 'new')
  expect(database.has('b')).toBe(false)
  await write('c', 'new')
  expect(outcomes).toEqual(['a old 1', 'a new failed', 'b new failed', 'c new 1'])

  await finished((done) => database.compact(done))
  const lines = '{"_id":"a","text":"old"}\n{"_id":"c","text":"new"}\n'
  expect(await readLines()).toBe(lines)

  await write('a', 'old')
  disk.failWrites(1, 0.7)
  await finished((done) => database.compact(done))
  jest.spyOn(disk, 'rename').mockRejectedValueOnce(new Error('Busy'))
  await finished((done) => database.compact(done))
  await write('c', 'new')
  await finished((done) => database.compact(done))
  expect(await readLines()).toBe(lines)
})

test('what a full disk has kept of a failed write leaves with its documents', async () => {
  const database = await open()
  disk.failWrites(1, 0.7)
  database.insert([{ _id: 'a' }, { _id: 'b' }])
  await finished((done) => database.compact(done))
  database.remove(['a'])
  await finished((done) => database.compact(done))
  expect(await find(await reopen())).toEqual([])
})

test('a removal that is told to have worked isn’t left out for an earlier one that failed', async () => {
  for (let pause = 0; pause < 12; pause += 1) {
    const database = await open()
    await finished((done) => database.put({ _id: 'a' }, done))
    disk.failWrites(1, 0.7)
    database.remove(['a'])
    // The first one waits, is on its way to disk, or has failed by then.
    for (let turn = 0; turn < pause; turn += 1) await null
    const error = await new Promise((resolve) => database.remove(['a'], resolve))
    disk.failWrites(0)
    if (!error) expect([pause, await find(await reopen())]).toEqual([pause, []])
  }
})

test('a database is emptied also on a full disk', async () => {
  const database = await open()
  await finished((done) => database.insert([{ _id: 'a' }, { _id: 'b' }], done))
  disk.failWrites(2)
  await finished((done) => database.removeAll(done))
  await finished((done) => database.put({ _id: 'b' }, done))
  expect(database.has('b')).toBe(false)
  database.put({ _id: 'c' })
  expect(await find(database)).toEqual([{ _id: 'c' }])
  expect(await find(await reopen())).toEqual([{ _id: 'c' }])
})

test('what is asked for while the file is being read comes after it', async () => {
  await disk.writeText(PATH, '{"_id":"a"}\n')
  const database = new DocumentDatabase<Doc>(FILE)
  const loading = finished((done) => database.load(done))
  database.remove(['a'])
  database.put({ _id: 'b' })
  await loading
  expect(['a', 'b'].map((id) => database.has(id))).toEqual([false, true])
  expect(await find(database)).toEqual([{ _id: 'b' }])
})

test('what is emptied while the file is being read leaves nothing in it', async () => {
  await disk.writeText(PATH, '{"_id":"a"}\n')
  const database = new DocumentDatabase<Doc>(FILE)
  const loading = finished((done) => database.load(done))
  await finished((done) => database.removeAll(done))
  await loading
  expect(database.has('a')).toBe(false)
  expect(await readLines()).toBe('')
})

test('a full disk costs no earlier document while the file is being read', async () => {
  const line = '{"_id":"a","text":"old"}\n'
  await disk.writeText(PATH, line)
  const database = new DocumentDatabase<Doc>(FILE)
  database.load(() => {})
  disk.failWrites(1, 0.7)
  await finished((done) => database.put({ _id: 'a', text: 'new' }, done))
  await finished((done) => database.compact(done))
  expect(await readLines()).toBe(line)
})

test('a broken line costs its own change only and is logged without its text', async () => {
  const lines = ['{"_id":"a","text":"1"}', '{"_id":"a","text":"secr', '', '7', '{"_id":"b"}']
  await disk.writeText(PATH, lines.join('\n'))
  const database = await open()
  expect(await find(database)).toEqual([{ _id: 'a', text: '1' }, { _id: 'b' }])
  expect(warnings.mock.calls).toEqual([
    ['DB: dropped a broken line', FILE, 'a'],
    ['DB: dropped a broken line', FILE, undefined],
  ])
  await finished((done) => database.put({ _id: 'c' }, done))
  expect((await find(await reopen())).map(({ _id }) => _id)).toEqual(['a', 'b', 'c'])
})

test('changes made together reach the disk in one write, as the documents are by then', async () => {
  const database = await open()
  const before = disk.changes
  const document = { _id: 'a', text: 'early' }
  const told: number[] = []
  const puts = Array.from({ length: 100 }, (_, index) =>
    finished((done) => {
      database.put(document, () => {
        told.push(index)
        done()
        if (index === 50) throw new Error('a caller fails')
      })
    }),
  )
  document.text = 'late'
  await Promise.all(puts)
  expect(disk.changes - before).toBe(1)
  expect(told).toEqual(puts.map((_, index) => index))
  expect(await find(database)).toEqual([{ _id: 'a', text: 'late' }])
})

test('long changes of few documents never make a file much longer than its documents', async () => {
  const database = await open()
  const fields = (serial: number) => ({ text: `${serial}`.padEnd(100_000) })
  const documents = Array.from({ length: 600 }, (_, at) => ({ _id: `${at}` }))
  await finished((done) => database.insert(documents, done))
  const lengths: number[] = []
  for (let serial = 0; serial < 150; serial += 1) {
    await finished((done) => database.update('7', fields(serial), done))
    lengths.push((await disk.readText(PATH)).length)
  }
  expect(Math.max(...lengths)).toBeLessThan(4_300_000)

  // What an earlier version has let grow becomes short again at the next start.
  const lines = await readLines()
  await disk.writeText(PATH, lines + `["update","7",${JSON.stringify(fields(150))}]\n`.repeat(50))
  const later = await reopen()
  await finished((done) => later.put({ _id: 'later' }, done))
  expect((await find(later)).find(({ _id }) => _id === '7')).toEqual({ _id: '7', ...fields(150) })
  expect((await readLines()).length).toBeLessThan(200_000)
})

/** How often others had their turn until the work was done. */
async function countTurns(work: Promise<void>): Promise<number> {
  let turns = 0
  let isOver = false
  const end = work.then(() => {
    isOver = true
  })
  for (; !isOver; turns += 1) await new Promise<void>((resolve) => setImmediate(resolve))
  await end
  return turns
}

test('many documents are written in parts, and what is asked for meanwhile comes after them', async () => {
  const database = await open()
  const text = 'x'.repeat(1000)
  const documents = Array.from({ length: 1000 }, (_, at) => ({ _id: `${at}`, text }))
  await finished((done) => database.put({ _id: 'earlier' }, done))
  for (const isNew of [true, false]) {
    if (isNew) database.removeAll()
    const work = finished((done) => database.insert(documents, done))
    await new Promise<void>((resolve) => setImmediate(resolve))
    database.update('999', { sent: true })
    database.remove(['0'])
    expect(await countTurns(work)).toBeGreaterThan(3)
  }
  const found = await find(await reopen())
  expect(found).toHaveLength(999)
  expect(found.at(-1)).toEqual({ _id: '999', text, sent: true })
})

test('a compaction asked for at intervals runs until it is stopped', async () => {
  jest.useFakeTimers()
  try {
    const database = await open()
    database.setAutocompactionInterval(5000)
    const rewriteOnce = async () => {
      await finished((done) => database.put({ _id: 'a' }, done))
      await finished((done) => database.put({ _id: 'a' }, done))
      jest.advanceTimersByTime(5000)
      await find(database)
      return readLines()
    }
    expect(await rewriteOnce()).toBe('{"_id":"a"}\n')
    database.stopAutocompaction()
    expect(await rewriteOnce()).toBe('{"_id":"a"}\n'.repeat(3))
  } finally {
    jest.useRealTimers()
  }
})
