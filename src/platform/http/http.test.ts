import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { sendHttp } from './index.node'
import type { HttpRequest, HttpResult } from './types'

const server = createServer((request, response) => {
  if (request.url === '/hangs') return
  response.statusCode = 400
  response.end(`${request.method} ${request.headers['x-a']}`)
})
let url: string

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, resolve))
  url = `http://localhost:${(server.address() as AddressInfo).port}`
})

afterAll(() => {
  server.closeAllConnections()
  server.close()
})

const send = (more: Partial<HttpRequest>) =>
  new Promise<HttpResult>((resolve) => {
    sendHttp({ method: 'GET', url, headers: { 'X-A': '1' }, ...more }, resolve)
  })

test('an answer gives its status and its text or bytes', async () => {
  expect(await send({ method: 'POST', body: 'x' })).toEqual({ status: 400, text: 'POST 1' })
  const { bytes } = await send({ responseType: 'blob' })
  expect(Buffer.from(bytes ?? []).toString()).toBe('GET 1')
})

test('no answer has the status 0', async () => {
  expect(await send({ url: 'http://localhost:1' })).toEqual({ status: 0 })
})

test('an abort ends the transfer at once, and once', async () => {
  const onEnd = jest.fn()
  const transfer = sendHttp({ method: 'GET', url: `${url}/hangs`, headers: {} }, onEnd)
  transfer.abort()
  expect(onEnd.mock.calls).toEqual([[{ status: 0 }]])
  await send({})
  expect(onEnd).toHaveBeenCalledTimes(1)
})
