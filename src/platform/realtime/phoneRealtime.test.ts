import type { RealtimeClient } from './types'

jest.doMock('pubnub', () => jest.requireActual('pubnub/lib/react_native'))
jest.doMock('react-native-url-polyfill/auto', () => ({}))

const { fetch } = globalThis

afterEach(() => {
  globalThis.fetch = fetch
})

test('a phone that closes the connection in the background is asked for another one', async () => {
  jest.useFakeTimers()
  const signals: (AbortSignal | null | undefined)[] = []
  let closeSocket = () => {}
  globalThis.fetch = (_, options) =>
    new Promise((_resolve, reject) => {
      signals.push(options?.signal)
      closeSocket = () => reject(new Error('fetch failed: Software caused connection abort'))
      options?.signal?.addEventListener('abort', closeSocket)
    })
  const { createPubnub } = require('./phone/createPubnub') as typeof import('./phone/createPubnub')
  const client: RealtimeClient = createPubnub({
    subscribeKey: 'key',
    userId: 'channel',
    ssl: true,
    restore: true,
    heartbeatInterval: 0,
    suppressLeaveEvents: true,
  })
  client.subscribe({ channels: ['channel'] })
  await jest.advanceTimersByTimeAsync(100)
  expect(signals).toHaveLength(1)
  closeSocket()
  await jest.advanceTimersByTimeAsync(5000)
  expect(signals).toHaveLength(2)

  client.stop()
  await jest.advanceTimersByTimeAsync(60_000)
  expect([signals.length, signals[1]?.aborted]).toEqual([2, true])
})
