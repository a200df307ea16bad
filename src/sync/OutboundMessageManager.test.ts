import type { ApiResponse, Done } from '../api/types'
import { Store } from '../basics/disk/store'
import { EventBus } from '../basics/eventBus'
import {
  createMemoryFiles,
  useFiles as insertDisk,
  type MemoryFiles,
} from '../platform/files/index.node'
import { setRandom } from '../platform/random'
import type { Begun, SyncMessage, SyncRequest } from './messages'
import { OutboundMessageManager } from './OutboundMessageManager'

type Answer = (response: number | [status: number, code: string]) => Promise<void>

let disk: MemoryFiles
let manager: OutboundMessageManager
/** What was sent: the ids of each request's messages. */
let sent: string[]
let events: string[]
let answers: Done[]
let now: number

const settle = (ms = 10) => jest.advanceTimersByTimeAsync(ms)

const sync = (request: SyncRequest, done: Done) => {
  expect(request.numberQueuedMessage).toBe(request.messages.length)
  expect(request.messages.every((message) => !message.sent)).toBe(true)
  sent.push(request.messages.map(({ _id }) => _id).join(' '))
  answers.push(done)
  return { abort: () => done({ status: 0, body: null }) }
}

/** Answers the oldest request that waits. */
const answer: Answer = async (response) => {
  const [status, code] = Array.isArray(response) ? response : [response]
  const body = code ? { error: { code } } : null
  answers.shift()?.({ status, body } satisfies ApiResponse)
  await settle()
}

const message = (_id: string): SyncMessage => {
  now += 1
  const timestamp = new Date(now).toISOString()
  return { _id, timestamp, clientId: 'C', type: 'UPDATE_ENTITY', data: { type: 'TASK', id: 'T' } }
}

const queue = (...ids: string[]) => {
  manager.queueMessages(ids.map((id) => ({ message: message(id) })))
}

const queued = () => manager.messageQueue.map(({ _id, sent }) => _id + (sent ? ' sent' : ''))

/** The app ends without a warning and starts again; gives what the file has kept. */
async function restart(userId = 'U') {
  await settle()
  manager?.stop()
  disk = disk.restart()
  insertDisk(disk)
  manager = new OutboundMessageManager({ api: { sync } })
  const loaded = jest.fn()
  manager.setupDatabase(loaded)
  await settle()
  expect(loaded).toHaveBeenCalledWith(null)
  manager.setUser({ id: userId })
  return queued()
}

beforeEach(async () => {
  now = Date.parse('2024-05-15T10:00:00Z')
  jest.useFakeTimers({ now })
  setRandom(() => 0.5)
  for (const name of ['log', 'warn', 'error'] as const) jest.spyOn(console, name).mockReturnValue()
  disk = createMemoryFiles()
  sent = []
  answers = []
  await restart()
  events = []
  EventBus.on('all', (name: string) => events.push(name.replace('outbound_message_manager/', '')))
})

afterEach(() => {
  manager.stop()
  EventBus.off()
  setRandom()
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test('offline work is kept over restarts, sent in one batch, and gone when acknowledged', async () => {
  queue('a')
  queue('b', 'c')
  expect(sent).toEqual([])
  expect(await restart()).toEqual(['a', 'b', 'c'])

  manager.start()
  expect(sent).toEqual(['a b c'])
  await answer(204)
  expect(events).toEqual(['sync:stopped', 'sync:stopped', 'sync:start', 'sync:end'])
  expect(await restart()).toEqual(['a sent', 'b sent', 'c sent'])

  manager.start()
  await settle(5000)
  expect(sent).toHaveLength(1)
  for (const id of ['a', 'b', 'c', 'unknown']) manager.removeMessage(id)
  expect(await restart()).toEqual([])
})

test('an acknowledgement may overtake the answer', async () => {
  manager.start()
  queue('a')
  manager.removeMessage('a')
  await answer(204)
  expect(queued()).toEqual([])
  expect(manager.countUnsentMessages('U')).toBe(0)
  expect(await restart()).toEqual([])
})

test('after a lost answer only what is not acknowledged is sent again', async () => {
  manager.start()
  queue('a', 'b')
  manager.removeMessage('a')
  await answer(0)
  await settle(500)
  expect(sent).toEqual(['a b', 'b'])
})

test('a service that is out of reach or out of order gets the same again, ever later', async () => {
  manager.start()
  queue('a')
  for (const [tries, delay] of [500, 2000, 4500, 8000, 12_500].entries()) {
    await answer([0, 429, 502, 503, 504][tries] as number)
    await settle(delay - 11)
    expect(sent).toHaveLength(tries + 1)
    await settle(1)
    expect(sent).toHaveLength(tries + 2)
  }
  expect(events).toEqual(['sync:start'])
})

test('the longest delay is ten minutes', async () => {
  setRandom(() => 0.999)
  manager.start()
  queue('a')
  for (let attempt = 1; attempt <= 30; attempt++) {
    await answer(0)
    await settle(600000 - 10)
    expect(sent).toHaveLength(attempt + 1)
  }
})

test.each<[string, () => Promise<void>]>([
  ['waits to retry', async () => void (await answer(0))],
  ['is sending', async () => {}],
])('a change made while the queue %s goes with the rest a second later', async (_, prepare) => {
  manager.start()
  queue('a')
  await prepare()
  queue('b')
  await answer(0)
  await settle(980)
  expect(sent).toEqual(['a'])
  await settle(20)
  expect(sent).toEqual(['a', 'a b'])
  expect(events).toEqual(['sync:start', 'sync:start'])
})

test('of a refused batch only the message at fault is dropped', async () => {
  manager.start()
  queue('a', 'bad', 'c')
  const told = jest.fn()
  manager.messageProcessedCallbacks.set('bad', told)
  await answer([400, 'VALIDATION_ERROR'])
  await answer([400, 'VALIDATION_ERROR'])
  await answer(204)
  queue('d')
  await answer([400, 'VALIDATION_ERROR'])
  expect(told.mock.calls).toEqual([[400]])
  await settle(1000)
  await answer(204)
  expect(sent).toEqual(['a bad c', 'a bad', 'a', 'bad', 'c d'])
  expect(events.filter((name) => name !== 'api/400')).toEqual([
    'sync:start',
    'message:refused',
    'sync:start',
    'sync:end',
  ])
  expect(await restart()).toEqual(['a sent', 'c sent', 'd sent'])
})

test.each([
  'CLIENT_NOT_REGISTERED',
  'CLIENT_NOT_REGISTERED_OR_CLIENT_CONCURRENTLY_SYNCING',
  'MIN_VERSION',
])('a 400 with %s drops nothing', async (code) => {
  manager.start()
  queue('a', 'b')
  await answer([400, code])
  await settle(1000)
  expect(sent).toEqual(['a b', 'a b'])
  expect(queued()).toEqual(['a', 'b'])
})

test('a 401 stops the queue until it is started again', async () => {
  manager.start()
  queue('a')
  await answer(401)
  await settle(60000)
  expect(manager.isRunning()).toBe(false)
  expect(sent).toEqual(['a'])
  manager.start()
  expect(sent).toEqual(['a', 'a'])
})

test.each([
  ['sending', async () => {}],
  ['waiting to retry', async () => void (await answer(0))],
])('stopped while %s, it sends nothing until the next start', async (_, prepare) => {
  manager.start()
  queue('a')
  await prepare()
  manager.stop()
  await settle(60000)
  expect(sent).toEqual(['a'])
  expect(jest.getTimerCount()).toBe(0)
  expect(events).toEqual(['sync:start'])
  manager.start()
  expect(sent).toEqual(['a', 'a'])
})

test("another user's changes wait for that user", async () => {
  queue('a')
  manager.setUser({ id: 'V' })
  queue('b')
  manager.start()
  expect(sent).toEqual(['b'])
  expect(manager.countUnsentMessages('U')).toBe(1)
  await new Promise<void>((resolve) => {
    manager.emptyDatabase(() => resolve())
    void settle()
  })
  expect(await restart()).toEqual(['a'])
})

test('stored changes keep their order though the clock was set back', async () => {
  queue('a')
  now -= 60000
  queue('b')
  await settle()
  const earlier = { ...message('y'), timestamp: '2020', userId: 'U', sent: false }
  manager.database?.insert([
    { ...earlier, _id: 'z', rowId: 2 },
    { ...earlier, rowId: 1 },
    { ...earlier, _id: 'x', timestamp: '2019', rowId: 3 },
  ])
  expect(await restart()).toEqual(['x', 'y', 'z', 'a', 'b'])
  expect(manager.getMessage('z')).not.toHaveProperty('rowId')
  expect(manager.getMessageIndex('a')).toBe(3)
})

test('a stored change that makes no sense costs no other one', async () => {
  queue('a')
  const { data: _, ...broken } = { ...message('b'), userId: 'U', sent: false }
  manager.database?.insert([
    broken as never,
    { ...broken, _id: 'c', type: 'CREATE_ENTITY', data: {} },
  ])
  queue('d')
  expect(await restart()).toEqual(['a', 'd'])
})

test('without a user nothing is queued or sent', () => {
  const fresh = new OutboundMessageManager({ api: { sync } })
  fresh.start()
  expect(fresh.isRunning()).toBe(false)
  expect(() => fresh.queueMessage(message('a'))).toThrow(
    'OMM: unable to queue message, user not set: a',
  )
  expect(() => fresh.syncMessages()).toThrow('OMM: unable to sync messages, user not set')
  expect(() => fresh.emptyDatabase(() => {})).toThrow('OMM: unable empty database, user not set')
})

test('a batch that is too large goes in smaller parts, in order', async () => {
  manager.start()
  queue('a', 'b', 'c', 'd', 'e')
  await answer(413)
  await answer(413)
  await answer(204)
  await answer(204)
  queue('f')
  await answer(204)
  await settle(1000)
  await answer(204)
  expect(sent).toEqual(['a b c d e', 'a b c', 'a b', 'c d', 'e', 'f'])
  queue('g', 'h')
  await answer(204)
  expect(sent.at(-1)).toBe('g h')
})

test('a batch for which there is no time goes in smaller parts, after a wait', async () => {
  manager.start()
  queue('a', 'b', 'c', 'd')
  for (const delay of [500, 2000]) {
    await settle(60_000)
    await answer(0)
    await settle(delay)
  }
  await answer(204)
  await answer(204)
  expect(sent).toEqual(['a b c d', 'a b', 'a', 'b c', 'd'])
})

test('a change that is too large by itself waits for the next start, with what needs it', async () => {
  const announced = jest.fn()
  EventBus.on('outbound_message_manager/message:tooLarge', announced)
  const change = (_id: string, id: string, more = {}) => ({
    message: { ...message(_id), data: { type: 'TASK', id, patches: [] }, ...more },
  })
  const attributes = { _id: 'new', notes: 'long' }
  manager.start()
  manager.queueMessages([
    change('a', 'other'),
    change('large', 'new', { type: 'CREATE_ENTITY', data: { type: 'TASK', attributes } }),
    change('later', 'new'),
    change('b', 'other'),
  ])
  for (const status of [413, 413, 204, 413, 204]) await answer(status)
  expect(sent).toEqual(['a large later b', 'a large', 'a', 'large', 'b'])
  manager.queueMessages([change('naming', 'other', { data: { type: 'TASK', parentId: 'new' } })])
  await settle(60_000)
  expect(sent).toHaveLength(5)
  expect(announced).toHaveBeenCalledTimes(1)
  expect(manager.countSendableMessages('U')).toBe(0)
  expect(manager.countUnsentMessages('U')).toBe(3)
  expect(manager.hasUndeliveredChanges('U')).toBe(true)
  expect(manager.getPendingUpdates('new')).toHaveLength(1)

  expect(await restart()).toEqual(['a sent', 'large', 'later', 'b sent', 'naming'])
  manager.start()
  expect(sent.at(-1)).toBe('large later naming')
})

test('a change that is too large is given up when a later one leaves nothing of it', async () => {
  const announced = jest.fn()
  EventBus.on('outbound_message_manager/message:tooLarge', announced)
  const set = (_id: string, name: string) => {
    const patches = [{ op: 'UPDATE', path: `/${name}`, value: _id }]
    return { message: { ...message(_id), data: { type: 'TASK', id: 'T', patches } } }
  }
  manager.start()
  manager.queueMessages([set('long', 'notes'), set('name', 'name'), set('short', 'notes')])
  for (const status of [413, 413, 413, 204]) await answer(status)
  expect(sent).toEqual(['long name short', 'long name', 'long', 'name short'])
  expect(announced).not.toHaveBeenCalled()

  manager.queueMessages([set('longer', 'notes'), set('other name', 'name')])
  for (const status of [413, 413]) await answer(status)
  expect(announced).toHaveBeenCalledTimes(1)
  expect(manager.countSendableMessages('U')).toBe(0)
  manager.queueMessages([set('shorter', 'notes')])
  await settle(1000)
  expect(sent.at(-1)).toBe('other name shorter')
  expect(await restart()).toEqual(['name sent', 'short sent', 'other name', 'shorter'])
})

describe('a change that doesn’t get through', () => {
  const set = (_id: string, id: string, begun?: Begun) => {
    const patches = [{ op: 'UPDATE', path: '/name', value: _id }]
    return { message: { ...message(_id), data: { type: 'TASK', id, patches }, begun } }
  }
  const add = (_id: string, id: string) => {
    const patches = [{ op: 'ADD', path: '/comments', value: {} }]
    return { message: { ...message(_id), data: { type: 'TASK', id, patches } } }
  }

  /** For so many seconds, whatever has "bad" in it gets this answer. */
  async function pass(seconds: number, status = 403): Promise<void> {
    for (let second = 0; second < seconds; second += 1) {
      while (answers.length > 0) await answer(sent.at(-1)?.includes('bad') ? status : 204)
      await settle(1000)
    }
  }

  test.each([200, 302, 400, 403, 404, 500])(
    'but meets %i steps aside with what needs it, is tried ever less, and is unsent until it arrives',
    async (status) => {
      manager.start()
      manager.queueMessages([set('a', 'A'), add('bad', 'B'), add('later', 'B'), set('c', 'C')])
      await pass(10, status)
      expect(queued()).toEqual(['a sent', 'bad', 'later', 'c sent'])
      expect(manager.getMessage('bad')?.isOvertaken).toBe(true)
      expect(events).not.toContain('message:refused')
      expect(events).not.toContain('api/400')

      await pass(3600, status)
      sent = []
      await pass(3600, status)
      expect(sent).toEqual(Array(12).fill('bad'))
      expect(manager.countSendableMessages('U')).toBe(0)
      expect(manager.countUnsentMessages('U')).toBe(2)

      await pass(300, 204)
      expect(manager.countUnsentMessages('U')).toBe(0)
    },
  )

  test('is found soon among thousands', async () => {
    const isBad = (at: number) => at % 300 === 7
    const all = Array.from({ length: 3000 }, (_, at) =>
      set(isBad(at) ? `bad${at}` : `${at}`, `${at}`),
    )
    manager.start()
    manager.queueMessages(all)
    await pass(60)
    expect(manager.countUnsentMessages('U')).toBe(10)
    expect(sent.length).toBeLessThan(300)
  })

  test('goes in its turn when it was the service that failed at all', async () => {
    manager.start()
    manager.queueMessages([set('bad1', 'A'), set('bad2', 'B'), set('bad3', 'C')])
    await pass(3600, 500)
    expect(sent.length).toBeLessThan(70)
    sent = []
    await pass(300, 204)
    expect(sent).toEqual(['bad1', 'bad2 bad3'])
    expect(manager.messageQueue.some(({ isOvertaken }) => isOvertaken)).toBe(false)
  })

  test('costs a service that fails at all no more calls when hundreds wait', async () => {
    const all = Array.from({ length: 200 }, (_, at) => set(`bad${at}`, `${at}`))
    manager.start()
    manager.queueMessages(all)
    await pass(3600, 500)
    sent = []
    await pass(3600, 500)
    expect(new Set(sent).size).toBeGreaterThan(100)
    expect(sent.length).toBeLessThan(150)
    await pass(400, 204)
    expect(manager.countUnsentMessages('U')).toBe(0)
  })

  test('is tried at once by the next start, and no timer outlives a stop', async () => {
    manager.start()
    manager.queueMessages([add('bad', 'B'), add('later', 'B')])
    await pass(600)
    manager.stop()
    expect(jest.getTimerCount()).toBe(0)
    sent = []
    manager.start()
    expect(sent).toEqual(['bad'])
    expect(await restart()).toEqual(['bad', 'later'])
    manager.start()
    expect(sent.at(-1)).toBe('bad later')
  })

  test.each([
    ['during a long pause', () => pass(1200).then(() => manager.removeMessage('bad'))],
    [
      'as all else has been sent',
      async () =>
        EventBus.once('outbound_message_manager/sync:end', () => manager.removeMessage('bad')),
    ],
  ])('lets what needs it go when it turns out %s to have arrived', async (_, find) => {
    manager.start()
    manager.queueMessages([add('bad', 'B'), add('later', 'B')])
    await find()
    await pass(5)
    expect(queued()).toEqual(['later sent'])
  })

  test('is tried again though the others turn out to have arrived before their turn', async () => {
    manager.start()
    manager.queueMessages([set('bad', 'A'), set('other', 'B')])
    while (manager.countSendableMessages('U') === 2) {
      if (answers.length > 0) await answer(500)
      else await settle(100)
    }
    manager.removeMessage('other')
    await pass(10, 204)
    expect(queued()).toEqual(['bad sent'])
  })

  test('is tried again soon when another one has arrived after all', async () => {
    manager.start()
    manager.queueMessages([set('bad1', 'A'), set('bad2', 'B'), set('c', 'C')])
    await pass(3600)
    manager.removeMessage('bad1')
    await pass(10, 204)
    expect(queued()).toEqual(['bad2 sent', 'c sent'])
  })

  test('gives way to a later one, which was then written over the same text', async () => {
    const processedCallback = jest.fn()
    manager.start()
    manager.queueMessages([
      { ...set('bad', 'A', { text: 'first', version: 1 }), processedCallback },
    ])
    await pass(4)
    expect(processedCallback).not.toHaveBeenCalled()
    manager.queueMessages([set('good', 'A', { text: 'bad', version: 1 })])
    expect(processedCallback).toHaveBeenCalledTimes(1)
    expect(sent.at(-1)).toBe('good')
    expect(queued()).toEqual(['good'])
    const begun = { text: 'first', version: 1, earlier: ['bad', 'good'] }
    expect(manager.getMessage('good')?.begun).toMatchObject(begun)
  })

  test('leaves to the next one what it was written over, though that was sent before its refusal', async () => {
    manager.start()
    manager.queueMessages([set('refused', 'A', { text: 'first', version: 1 })])
    await answer(204)
    manager.queueMessages([set('next', 'A', { text: 'refused', version: 1 })])
    await answer(204)
    manager.removeMessage('refused')
    const begun = { text: 'first', version: 1, earlier: ['refused', 'next'] }
    expect(manager.getMessage('next')?.begun).toMatchObject(begun)
  })

  test('doesn’t carry along all that was written there since', async () => {
    manager.start()
    const ids = Array.from({ length: 30 }, (_, at) => `bad${at}`)
    for (const id of ids) {
      manager.queueMessages([set(id, 'A', { text: '', version: 1 })])
      await pass(10)
    }
    expect(manager.messageQueue.map(({ begun }) => begun?.earlier)).toEqual([ids.slice(-10)])
  })
})

test('whoever hears of a refusal may stop the queue: what is unsent waits for the next start', async () => {
  EventBus.once('api/400', () => manager.stop())
  manager.start()
  queue('a')
  await answer([400, 'CLIENT_NOT_REGISTERED'])
  await settle(5000)
  expect(events).toEqual(['sync:start', 'api/400'])
  manager.start()
  expect(sent).toEqual(['a', 'a'])
})

test('a sign of life is no change that the user would miss', () => {
  const patches = [{ op: 'UPDATE', path: '/lastActiveAt', value: '2024' }]
  manager.queueMessage({ ...message('a'), data: { type: 'USER', id: 'U', patches } })
  expect(manager.hasUndeliveredChanges('U')).toBe(false)
})

test('what the disk had no room for is stored as soon as it has some, in its order', async () => {
  disk.failWrites(1)
  queue('a')
  await Promise.resolve()
  queue('b')
  await settle()
  queue('c')
  await settle(5000)
  expect(await restart()).toEqual(['a', 'b', 'c'])

  disk.failWrites(1)
  queue('d')
  await settle()
  manager.close()
  expect(await restart()).toEqual(['a', 'b', 'c', 'd'])
})

test('a sign-out leaves no acknowledged message that a full disk had kept, and no need to reload', async () => {
  const needsReload = () =>
    new Promise((resolve) => {
      Store.get('dbUpdateInProgress', resolve)
      void settle()
    })
  const keepAcknowledged = async () => {
    queue('a')
    await settle()
    disk.failWrites(1)
    manager.removeMessage('a')
    await settle()
    expect(await needsReload()).toBe(true)
  }
  await keepAcknowledged()
  manager.close()
  await settle()
  expect(await needsReload()).toBe(false)
  expect(await restart()).toEqual([])

  await keepAcknowledged()
  manager.emptyDatabase(() => {})
  await settle()
  expect(await needsReload()).toBe(false)
  expect(await restart()).toEqual([])
})

test('a text gives way to the next one, unless that isn’t stored', async () => {
  const write = (_id: string, text: string) => {
    const patches = [{ op: 'UPDATE', path: '/description', value: _id }]
    const data = { type: 'TASK', id: 'T', patches }
    manager.queueMessage({ ...message(_id), data, begun: { text, version: 1 } } as SyncMessage)
  }
  write('a', '')
  await settle()
  disk.failWrites(1)
  write('b', 'a')
  await settle(1000)
  // Then there is room for a part only.
  disk.failWrites(1, 0.3)
  await settle(5000)
  expect(await restart()).toEqual(['a'])

  write('c', 'a')
  expect(await restart()).toEqual(['c'])
})

test('a deletion gives way to what brings back the same only if it can’t arrive after that', async () => {
  const setDeleted = (_id: string, value: boolean) => {
    const patches = [{ op: 'UPDATE', path: '/deleted', value }]
    const data = { type: 'PAPER_ITEM', id: 'B', patches }
    manager.queueMessage({ ...message(_id), data })
  }
  setDeleted('cut', true)
  setDeleted('paste', false)
  expect(queued()).toEqual(['paste'])

  manager.start()
  await answer(204)
  setDeleted('cut again', true)
  await settle(1000)
  manager.stop()
  setDeleted('paste again', false)
  manager.start()
  expect(sent).toEqual(['paste', 'cut again', 'cut again paste again'])
})
