import type { Patch } from '../entities/patchEngine'
import { pass, type TestApp, TestDevice } from './testing/TestDevice'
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

describe('a sign-in whose key the system has spoilt', () => {
  /** Its user has renamed a task that the service hasn't heard of. */
  async function startWithSpoiltKey(): Promise<TestApp> {
    server.lists.tasks?.push({ _id: 'T1', version: 1, name: 'A' })
    let spoilt: string | null = null
    device = new TestDevice(server, () => {
      const store =
        require('../platform/secureStore') as typeof import('../platform/secureStore/index.node')
      store.spoilKey(spoilt)
    })
    device.signIn()
    const first = await device.start()
    server.isDown = true
    const entity = first.entityManager.getCollection('TASK').get('T1')
    if (!entity) throw new Error('There is no task')
    const patches: Patch[] = [{ op: 'UPDATE', path: '/name', value: 'B' }]
    first.entityManager.updateEntity({ entity, patches })
    await pass()
    server.isDown = false
    spoilt = 'tovra-token'
    return device.start()
  }

  async function signInAnew(app: TestApp): Promise<void> {
    const { alerts, pressAlertButton } = app.modules.alerts
    await pass(5000)
    expect(alerts.at(-1)?.buttons).toMatchObject([{ text: 'Try again' }])
    pressAlertButton('Try again')
    await pass(5000)
    pressAlertButton('Log In')
    await pass(1000)
    expect(app.brisko.ready).toBe(true)
    app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(5000)
  }

  const getName = (app: TestApp) => app.entityManager.getCollection('TASK').get('T1')?.get('name')

  test('makes way for another one, which finds what wasn’t sent', async () => {
    const app = await startWithSpoiltKey()
    await signInAnew(app)
    expect([getName(app), server.find('TASK', 'T1')?.name]).toEqual(['B', 'B'])
    const next = await device.start()
    expect(next.controller.getUser()?.id).toBe('U1')
    next.controller.logout(true)
    await pass(1000)
    expect(device.credentials.size).toBe(0)
    next.brisko.service?.setAuthToken('third')
    await pass()
    expect([...device.credentials.keys()]).toEqual([expect.stringMatching(/^tovra-token-/)])
  })

  test('tells somebody else nothing', async () => {
    const app = await startWithSpoiltKey()
    const user = { _id: 'U2', version: 1, fullname: 'Ben' }
    const body = { ...server.lists, user, users: [user], undismissedNotificationCount: 0 }
    server.answers.set('GET /v2/init', { status: 200, body })
    await signInAnew(app)
    expect(app.controller.getUser()?.id).toBe('U2')
    expect([getName(app), server.find('TASK', 'T1')?.name]).toEqual(['A', 'A'])
  })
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
