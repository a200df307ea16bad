import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { EventBus } from '../basics/eventBus'
import { readBuildSettings } from '../platform/buildSettings'
import { PubnubClient } from './PubnubClient'

const message = { sequenceNumber: 6, type: 'UPDATE_ENTITY', data: {} }

test('what is published on the channel reaches the bus, until it is refused or the client disconnects', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  const paths: string[] = []
  let waiting: ServerResponse | undefined
  const server = createServer((request, response) => {
    const url = new URL(request.url ?? '', 'http://localhost')
    const since = url.searchParams.get('tt') ?? '0'
    paths.push(`${url.pathname} ${since}`)
    waiting = response
    const published = since === '1' ? [{ c: 'channel', d: message, p: { t: '2', r: 1 } }] : []
    const next = { t: { t: String(Number(since) + 1), r: 1 }, m: published }
    if (since !== '2') response.end(JSON.stringify(next))
  })
  await new Promise<void>((resolve) => server.listen(0, resolve))
  const settings = readBuildSettings()
  const { PUBNUB_ORIGIN } = settings
  settings.PUBNUB_ORIGIN = `localhost:${(server.address() as AddressInfo).port}`

  const received = new Promise((resolve) => EventBus.on('pubnub_client/message', resolve))
  const client = new PubnubClient({ channelId: 'channel', subscribeKey: 'key' }).connect()
  expect(client.isListening).toBe(false)
  expect(await received).toEqual(message)
  expect(client.isListening).toBe(true)
  while (paths.length < 3) await new Promise((resolve) => setTimeout(resolve, 5))
  expect(paths).toEqual([0, 1, 2].map((since) => `/v2/subscribe/key/channel/0 ${since}`))

  const refused = new Promise((resolve) =>
    EventBus.on('pubnub_client/refused', () => resolve(true)),
  )
  waiting?.writeHead(403).end()
  expect(await refused).toBe(true)
  expect(client.isListening).toBe(false)
  client.reconnect()
  while (paths.length < 4) await new Promise((resolve) => setTimeout(resolve, 5))

  const closed = new Promise((resolve) => waiting?.on('close', resolve))
  const disconnected = jest.fn()
  EventBus.on('pubnub_client/disconnect', disconnected)
  client.disconnect()
  expect(disconnected).toHaveBeenCalledTimes(1)
  await closed

  settings.PUBNUB_ORIGIN = PUBNUB_ORIGIN
  EventBus.off()
  jest.restoreAllMocks()
  await new Promise((resolve) => server.close(resolve))
})
