import { readBuildSettings } from '../platform/buildSettings'
import { useHttp } from '../platform/http/index.node'
import { failSecureStore, secureStore, useCredentials } from '../platform/secureStore/index.node'
import { Service } from './Service'
import { fakeHttp } from './testing/fakeHttp'

const address = { url: 'http://server' }
const NAMES = ['api', 'auth', 'webapp', 'share', 'account', 'google', 'evernote', 'sns'] as const

function createService() {
  const serviceConf = Object.fromEntries(NAMES.map((name) => [name, address]))
  return new Service({
    serviceConf: serviceConf as ConstructorParameters<typeof Service>[0]['serviceConf'],
    sourceName: 'android',
    sourceVersion: '3.12.1',
    agent: 'tests',
    clientId: 'C1',
  })
}

const setAuthToken = (service: Service, token: string | null) =>
  new Promise((resolve) => service.setAuthToken(token, resolve))

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  jest.spyOn(console, 'error').mockImplementation(() => {})
})

afterEach(() => {
  failSecureStore()
  useHttp()
  jest.restoreAllMocks()
})

test('the next request of every client carries the new token and client id', async () => {
  const { requests, sendHttp } = fakeHttp(() => 204)
  useHttp(sendHttp)
  const service = createService()
  const api = service.api()
  service.setAuthToken('T')
  service.updateClientId('C2')
  api.register(() => {})
  expect(service.api()).toBe(api)
  expect(requests[0]?.headers).toMatchObject({ 'X-Client-Id': 'C2', 'X-Auth-Token': 'T' })
})

test('the token is stored, and gone after a sign-out that overtakes the sign-in', async () => {
  const stored = useCredentials()
  const service = createService()
  await setAuthToken(service, 'T')
  expect(Object.fromEntries(stored)).toEqual({
    'tovra-token': { username: 'BriskoToken', password: 'T' },
  })
  service.setAuthToken('U')
  await setAuthToken(service, null)
  expect(stored.size).toBe(0)
  expect(service.isAuthenticated()).toBe(false)
})

test('the token goes to the keychain group of the build', async () => {
  const setPassword = jest.spyOn(secureStore, 'setPassword')
  const settings = readBuildSettings()
  settings.KEYCHAIN_GROUP = 'ABCDE12345.group'
  await setAuthToken(createService(), 'T')
  settings.KEYCHAIN_GROUP = ''
  expect(setPassword.mock.calls).toEqual([['tovra-token', 'BriskoToken', 'T', 'ABCDE12345.group']])
})

test('a token that cannot be stored still serves', async () => {
  const service = createService()
  const failure = new Error('locked')
  failSecureStore(failure)
  expect(await setAuthToken(service, 'T')).toBe(failure)
  expect(service.isAuthenticated()).toBe(true)
})
