import type { ApiResponse, Done } from '../api/types'
import { EventBus } from '../basics/eventBus'
import { InboundMessageManager } from './InboundMessageManager'
import type { InboundMessage } from './messages'

type Range = { start: number; end?: number }

const message = (sequenceNumber: number, more = {}) =>
  ({ sequenceNumber, type: 'UPDATE_ENTITY', data: {}, ...more }) as InboundMessage

const series = ({ start, end = start }: Range): ApiResponse => {
  const messages = Array.from({ length: end - start + 1 }, (_, i) => message(start + i))
  return { status: 200, body: { messages } }
}

const settle = (ms: number) => jest.advanceTimersByTimeAsync(ms)

let fetched: Range[]
let answer: (range: Range) => ApiResponse
let announced: number
let manager: InboundMessageManager

const getMessages = (range: Range, done: Done) => {
  fetched.push(range)
  setTimeout(() => done(answer(range)), 0)
  return { abort: () => {} }
}

const receive = (...numbers: number[]) => {
  for (const number of numbers) manager.queueMessage(message(number), 'pubnub')
}

/** Takes everything that has been admitted. */
const take = () => {
  const numbers: number[] = []
  for (let next = manager.getNextMessage(); next; next = manager.getNextMessage()) {
    numbers.push(next.sequenceNumber)
  }
  return numbers
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation(() => {})
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  fetched = []
  answer = series
  announced = 0
  EventBus.on('inbound_message_manager/message', () => announced++)
  manager = new InboundMessageManager({ sequenceNumber: 5, api: { getMessages } })
})

afterEach(() => {
  EventBus.off()
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test('a gap is fetched two seconds after its highest message', async () => {
  receive(8)
  await settle(1500)
  receive(9)
  await settle(1999)
  expect(fetched).toEqual([])
  await settle(1)
  await settle(10)
  expect(fetched).toEqual([{ start: 6, end: 9 }])
  expect(take()).toEqual([6, 7, 8, 9])
  expect(announced).toBe(4)
})

test('stragglers are admitted at once and dropped when the fetch brings them again', async () => {
  receive(8, 7, 6)
  expect(take()).toEqual([6])
  await settle(2000)
  await settle(10)
  expect(fetched).toEqual([{ start: 6, end: 8 }])
  expect(take()).toEqual([7, 8])
})

test('a message is admitted once, whichever road brings it again', () => {
  const done = jest.fn()
  receive(6, 7)
  manager.queueMessage(message(6), '/v2/messages', done)
  expect(done).toHaveBeenCalledTimes(1)
  expect(take()).toEqual([6, 7])
  expect(manager.getNextMessage()).toBeNull()
  expect(manager.peekNextMessage()).toBeNull()
})

test('another message under a number that has been used tells that the server has lost some', () => {
  const named = (sequenceNumber: number, _id: string) => message(sequenceNumber, { _id })
  for (const each of [named(6, 'a'), named(7, 'b')]) manager.queueMessage(each, 'pubnub')
  const isRecounted = (each: InboundMessage) => manager.isRecounted(each)
  expect([named(7, 'b'), named(8, 'c'), named(5, 'd')].some(isRecounted)).toBe(false)
  expect(isRecounted(named(7, 'c'))).toBe(true)
  manager.reset(0)
  expect(isRecounted(named(7, 'c'))).toBe(false)
})

test('a stub is replaced by the whole message before its series goes on', async () => {
  const done = jest.fn(() => expect(manager.getQueueLength()).toBe(1))
  manager.queueMessage(message(6, { partial: true }), '/v2/messages', done)
  expect(done).not.toHaveBeenCalled()
  await settle(1)
  expect(fetched).toEqual([{ start: 6, end: 6 }])
  expect(done).toHaveBeenCalledTimes(1)
  expect(manager.peekNextMessage()).toEqual(message(6))
})

test('a stub among fetched messages is fetched once more, by itself', async () => {
  answer = ({ start, end = start }) =>
    start === end
      ? series({ start })
      : { status: 200, body: { messages: [message(6, { partial: true }), message(7)] } }
  receive(7)
  await settle(2000)
  await settle(10)
  expect(fetched).toEqual([
    { start: 6, end: 7 },
    { start: 6, end: 6 },
  ])
  expect(take()).toEqual([6, 7])
})

test.each<[string, ApiResponse]>([
  ['the fetch fails', { status: 500, body: null }],
  ['the answer is empty', { status: 200, body: null }],
  ['a stub comes back', { status: 200, body: { messages: [message(6, { partial: true })] } }],
])('a series goes on although %s', async (_, response) => {
  answer = () => response
  const done = jest.fn()
  manager.queueMessage(message(6, { partial: true }), '/v2/messages', done)
  await settle(60000)
  expect(done).toHaveBeenCalledTimes(1)
  expect(fetched).toHaveLength(1)
  expect(manager.getExpectedSequenceNumber()).toBe(6)
})

test('an unreadable message leaves the later ones their turn', async () => {
  const messages = [{ sequenceNumber: 6, type: 'UPDATE_ENTITY' }, 'nonsense', message(7)]
  answer = () => ({ status: 200, body: { messages } })
  manager.getMessagesFromServer({ start: 6, end: 7 }, () => {})
  await settle(1)
  expect(manager.messageQueue).toMatchObject([{ type: 'UNREADABLE', data: {} }, message(7)])
})

test('on a new channel nothing of the old one counts', async () => {
  receive(6, 40)
  manager.getMessagesFromServer({ start: 7, end: 9 }, () => {})
  manager.reset(6)
  await settle(2000)
  expect(fetched).toEqual([{ start: 7, end: 9 }])
  expect(take()).toEqual([])
  receive(9)
  await settle(2000)
  await settle(10)
  expect(fetched.slice(1)).toEqual([{ start: 7, end: 9 }])
  expect(take()).toEqual([7, 8, 9])
})

test('emptying keeps the place in the channel', () => {
  receive(6, 7)
  manager.emptyQueue()
  expect(manager.isQueueEmpty()).toBe(true)
  expect(manager.getExpectedSequenceNumber()).toBe(8)
})

test('a new channel begins at 1', () => {
  const fresh = new InboundMessageManager({ sequenceNumber: 0, api: { getMessages } })
  expect(fresh.getExpectedSequenceNumber()).toBe(1)
})
