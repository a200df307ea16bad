import { pass, TestDevice } from './testing/TestDevice'
import { TestServer } from './testing/TestServer'

const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/

let server: TestServer
let device: TestDevice

beforeEach(() => {
  jest.useFakeTimers()
  server = new TestServer()
  device = new TestDevice(server)
})

afterEach(() => jest.clearAllTimers())

test('a first start releases the device and waits for a sign-in', async () => {
  const app = await device.start()
  expect(server.requests).toEqual(['DELETE /sns/unregister-device-notifications/a%2Fb%3Ac'])
  expect(app.brisko.ready).toBe(true)
  expect(await app.getStored('clientId')).toMatch(UUID)
  expect(await app.getStored('migration.complete')).toBe(true)
  expect(await app.getStored('authenticated')).toBe(false)
})

test('a later start keeps the client id and is ready when the data are there', async () => {
  const clientId = await (await device.start()).getStored('clientId')
  device.signIn()
  const app = await device.start()
  const late = jest.fn()
  app.brisko.registerOnReadyCallback(late)
  expect(late).toHaveBeenCalledTimes(1)
  expect(app.brisko.service?.getClientId()).toBe(clientId)
  expect(app.events).toContain('loggingIn')
  expect(app.controller.getUser()?.id).toBe('U1')
})

test('a start goes on without a push token', async () => {
  const starting = device.start()
  const app = await starting
  app.modules.push.pushDevice.token = null
  void app.brisko.configure({ token: null })
  await pass(4000)
  const controller = app.brisko.controller
  await pass(2000)
  expect(app.brisko.controller).not.toBe(controller)
})

test('an unreadable credential store asks to try again and signs nobody out', async () => {
  device.signIn()
  const starting = device.start()
  const app = await starting
  expect(app.brisko.ready).toBe(true)
  app.modules.secureStore.failSecureStore(new Error('locked'))
  server.requests = []
  void app.brisko.start()
  await pass(5000)
  expect(server.requests).toEqual([])
  app.modules.secureStore.failSecureStore()
  app.modules.alerts.pressAlertButton('Try again')
  await pass()
  expect(server.requests).toContain('POST /v2/client')
})

test('an expired sign-in ends at the sign-in screens, and the next one works', async () => {
  device.signIn('expired')
  server.answers.set('POST /v2/client', { status: 401 })
  const app = await device.start()
  const ready = jest.fn()
  app.brisko.registerOnReadyCallback(ready)
  expect(ready).not.toHaveBeenCalled()
  await pass(3000)
  expect(app.events).toContain('loggedOut')
  expect(ready).toHaveBeenCalledTimes(1)

  server.answers.clear()
  const loaded = jest.fn()
  app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent(loaded))
  await pass()
  expect(loaded).toHaveBeenCalledTimes(1)
  expect(app.controller.getUser()?.id).toBe('U1')
})
