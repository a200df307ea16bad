import { EventBus } from '../basics/eventBus'
import { ServerTime } from '../basics/serverTime'
import { alerts } from '../platform/alerts/index.node'
import { useHttp } from '../platform/http/index.node'
import { setRandom } from '../platform/random'
import { Api } from './Api'
import { ApiCommon } from './ApiCommon'
import { AuthApi } from './AuthApi'
import { EvernoteApi } from './EvernoteApi'
import { type FakeAnswer, fakeHttp } from './testing/fakeHttp'
import type { ApiResponse, RequestOptions } from './types'

const NOW = Date.parse('2024-05-15T10:00:00.000Z')
const TOKEN = 'secret-token'

const service = { getClientId: () => 'C1', authToken: TOKEN as string | null }
const options = {
  url: 'https://server.test',
  sourceName: 'android',
  sourceVersion: '3.12.1',
  agent: 'tests',
  service,
}

const OLD_SIGN_IN = { authToken: 'old', clientId: 'C0' }

let events: unknown[][]
let lines: string
let http: ReturnType<typeof fakeHttp>

function serve(...answers: (FakeAnswer | null)[]) {
  http = fakeHttp(() => answers.shift() ?? null)
  return http.requests
}

function call(client: ApiCommon, more: Partial<RequestOptions> = {}) {
  const done = jest.fn<void, [ApiResponse]>()
  const url = client.getAPIRoute('/thing')
  const handle = client.request({ type: 'GET', url, done, ...more })
  return { handle, done }
}

const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

beforeEach(() => {
  jest.useFakeTimers({ now: NOW })
  setRandom(() => 0.5)
  useHttp((request, onEnd) => http.sendHttp(request, onEnd))
  events = []
  lines = ''
  EventBus.on('all', (...event: unknown[]) => events.push(event))
  for (const name of ['log', 'warn', 'error'] as const) {
    jest.spyOn(console, name).mockImplementation((...parts) => {
      lines += `${JSON.stringify(parts)}\n`
    })
  }
})

afterEach(() => {
  EventBus.off()
  setRandom()
  useHttp()
  service.authToken = TOKEN
  alerts.length = 0
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test('a call carries the common headers and its query', async () => {
  const requests = serve([200, { a: 1 }])
  const { done } = call(new ApiCommon(options), { data: { ids: ['a', null, 'b'], x: null, y: 2 } })
  await settle()
  expect(requests[0]).toMatchObject({
    method: 'GET',
    url: `https://server.test/thing?ids%5B%5D=a&ids%5B%5D=b&y=2&t=${NOW}`,
    body: undefined,
  })
  expect(Object.entries(requests[0]?.headers ?? {})).toEqual([
    ['X-Client-Id', 'C1'],
    ['X-Source', 'android'],
    ['X-Source-Version', '3.12.1'],
    ['X-Agent', 'tests'],
    ['X-Request-Id', expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-/)],
    ['X-Auth-Token', TOKEN],
    ['Content-Type', 'application/json;charset=utf-8'],
    ['Accept', 'application/json'],
  ])
  expect(done.mock.calls).toEqual([[{ status: 200, body: { a: 1 } }]])
})

test('signed out, a call carries no token, and a HEAD no time', async () => {
  service.authToken = null
  const requests = serve(204)
  const { done } = call(new ApiCommon(options), { type: 'HEAD' })
  await settle()
  expect(requests[0]?.url).toBe('https://server.test/thing')
  expect(requests[0]?.headers).not.toHaveProperty('X-Auth-Token')
  expect(done).toHaveBeenCalledWith({ status: 204, body: null })
})

test('reading without an answer is tried four times with the same request', async () => {
  const requests = serve(0, 0, 0, 0)
  const { done } = call(new Api(options))
  await settle(499)
  expect(requests).toHaveLength(1)
  await settle(1 + 2000)
  expect(requests).toHaveLength(3)
  await settle(4500)
  expect(requests).toHaveLength(4)
  expect(new Set(requests.map(({ url, headers }) => url + headers['X-Request-Id'])).size).toBe(1)
  expect(done.mock.calls).toEqual([[{ status: 0, body: null }]])
  expect(events).toEqual([['api:network', 'offline']])
})

test.each<[string, Partial<RequestOptions>]>([
  ['a change', { type: 'POST', data: '{}' }],
  ['a call without retries', { numberOfRetries: 0 }],
])('%s without an answer is tried once', async (_, more) => {
  const requests = serve(0)
  const { done } = call(new ApiCommon(options), more)
  await settle(60000)
  expect(requests).toHaveLength(1)
  expect(done).toHaveBeenCalledTimes(1)
})

test.each([
  ['sending', [null]],
  ['waiting to retry', [0]],
])('an abort while %s completes the call once', async (_, answers) => {
  const requests = serve(...answers)
  const { handle, done } = call(new Api(options))
  await settle()
  expect(done).not.toHaveBeenCalled()
  handle.abort()
  handle.abort()
  await settle(60000)
  expect(requests).toHaveLength(1)
  expect(done.mock.calls).toEqual([[{ status: 0, body: null }]])
  expect(events).toEqual([['api:network', 'offline']])
})

test('a call is given up when no byte has gone out or come in for a minute', async () => {
  let reportBytes = () => {}
  const { sendHttp } = fakeHttp(() => null)
  useHttp((request, onEnd, onBytes = () => {}) => {
    reportBytes = onBytes
    return sendHttp(request, onEnd)
  })
  const { done } = call(new Api(options))
  await settle(59_000)
  reportBytes()
  await settle(59_000)
  expect(done).not.toHaveBeenCalled()
  await settle(1000)
  expect(done.mock.calls).toEqual([[{ status: 0, body: null }]])
  expect(events).toEqual([['api:network', 'offline']])
})

test('a call for an ended sign-in has its token and client id', async () => {
  const requests = serve(204)
  new AuthApi(options).logout(OLD_SIGN_IN, () => {})
  await settle()
  expect(requests[0]?.headers).toMatchObject({ 'X-Auth-Token': 'old', 'X-Client-Id': 'C0' })
})

test('a late answer to an earlier sign-in doesn’t end the present one', async () => {
  serve(401)
  const { done } = call(new ApiCommon(options))
  service.authToken = 'next'
  await settle()
  expect(done).toHaveBeenCalledWith({ status: 401, body: null })
  expect(events).toEqual([])
})

const page = (status: number) => ({ status, text: '<html>secret page' })
const error = (code: string, more = {}) => ({ error: { code, ...more } })

test.each<[string, typeof ApiCommon, Partial<RequestOptions>, FakeAnswer, number, string[]]>([
  ['401', ApiCommon, { skipDefaultErrorHandling: true }, 401, 401, ['api/401']],
  ['400', ApiCommon, {}, [400, error('X')], 400, ['api/400']],
  ['400, handled', ApiCommon, { skipDefaultErrorHandling: true }, 400, 400, []],
  ['401 for an ended sign-in', Api, { endedSignIn: OLD_SIGN_IN }, 401, 401, []],
  ['400 of a partner', EvernoteApi, {}, [400, error('X', { service: 'EVERNOTE' })], 400, []],
  ['403', Api, {}, 403, 403, ['api/403', 'api:network']],
  ['404', ApiCommon, {}, 404, 404, []],
  ['500', Api, {}, 500, 500, ['api:network']],
  ['a page', ApiCommon, { numberOfRetries: 0 }, page(200), 0, []],
  ['a maintenance page', Api, { numberOfRetries: 0 }, page(503), 0, ['api:network']],
  ['a maintenance page at sign-in', AuthApi, {}, page(503), 503, []],
])('answer %s', async (_, Client, more, answer, status, names) => {
  serve(answer)
  const { done } = call(new Client(options), more)
  await settle()
  expect(done).toHaveBeenCalledTimes(1)
  expect(done.mock.calls[0]?.[0].status).toBe(status)
  expect(events.map(([name]) => name)).toEqual(names)
  expect(lines).not.toContain('secret')
})

test('a file that is too large is explained to the user', async () => {
  serve([400, error('FILESIZE_TOO_LARGE', { uploadByteLimit: 10_000_000 })])
  call(new ApiCommon(options), { type: 'POST' })
  await settle()
  expect(events).toEqual([])
  expect(alerts).toMatchObject([
    {
      title: 'Upload Error',
      message:
        'The file you are trying to upload is too big.\n\nThe maximum file size is 9.5367431640625MB',
      dismissable: false,
    },
  ])
})

test('raw bytes become the body', async () => {
  const bytes = new Uint8Array([1, 2])
  serve({ status: 200, bytes })
  const { done } = call(new ApiCommon(options), { responseType: 'blob' })
  await settle()
  expect(done).toHaveBeenCalledWith({ status: 200, body: bytes })
})

test('the server time lies behind the device by the stored difference', () => {
  ServerTime.storeLocalServerTimeDifference(1500)
  expect(ServerTime.timestamp()).toBe('2024-05-15T09:59:58.500Z')
  expect(ServerTime.calculateServerTime()).toEqual(new Date(NOW - 1500))
  ServerTime.storeLocalServerTimeDifference(0)
})

test.each(['url', 'sourceName', 'sourceVersion', 'agent', 'service'])('%s is required', (name) => {
  expect(() => new ApiCommon({ ...options, [name]: undefined })).toThrow(`${name} is required`)
})
