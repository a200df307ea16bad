import type { RealtimeClient } from './types'

jest.doMock('pubnub', () => jest.requireActual('pubnub/lib/react_native'))
jest.doMock('react-native-url-polyfill/auto', () => ({}))

const { fetch } = globalThis
const signals: (AbortSignal | null | undefined)[] = []
let closeSocket = () => {}

// The package takes the one that is there when it is loaded.
globalThis.fetch = (_, options) =>
  new Promise((_resolve, reject) => {
    signals.push(options?.signal)
    closeSocket = () => reject(new Error('fetch failed: Software caused connection abort'))
    options?.signal?.addEventListener('abort', closeSocket)
  })
const { createPubnub } = require('./phone/createPubnub') as typeof import('./phone/createPubnub')

let client: RealtimeClient

beforeEach(async () => {
  jest.useFakeTimers()
  signals.length = 0
  client = createPubnub({
    subscribeKey: 'key',
    userId: 'channel',
    ssl: true,
    restore: true,
    heartbeatInterval: 0,
    suppressLeaveEvents: true,
  })
  client.subscribe({ channels: ['channel'] })
  await jest.advanceTimersByTimeAsync(100)
})

afterAll(() => {
  globalThis.fetch = fetch
})

test('a phone that closes the connection in the background is asked for another one', async () => {
  expect(signals).toHaveLength(1)
  closeSocket()
  await jest.advanceTimersByTimeAsync(5000)
  expect(signals).toHaveLength(2)

  client.stop()
  await jest.advanceTimersByTimeAsync(60_000)
  expect([signals.length, signals[1]?.aborted]).toEqual([2, true])
})

test('a connection that is cut whenever it has been quiet for a minute is soon made anew', async () => {
  for (let cuts = 1; cuts <= 6; cuts += 1) {
    await jest.advanceTimersByTimeAsync(60_000)
    closeSocket()
    await jest.advanceTimersByTimeAsync(3100)
    expect(signals).toHaveLength(cuts + 1)
  }
  client.stop()
})
