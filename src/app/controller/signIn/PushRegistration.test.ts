import { pass, type TestApp, TestDevice } from '../../testing/TestDevice'
import { TestServer } from '../../testing/TestServer'

const RELEASE = 'DELETE /sns/unregister-device-notifications/a%2Fb%3Ac'
const REGISTER = 'POST /sns/devices'

const MINUTES = 60_000

let server: TestServer
let device: TestDevice

beforeEach(() => {
  jest.useFakeTimers()
  server = new TestServer()
  device = new TestDevice(server)
  device.signIn()
})

afterEach(() => jest.clearAllTimers())

/** What the registry of devices has heard since the last look, in order. */
function hear(): string[] {
  const heard = server.requests.filter((name) => name.includes('/sns/'))
  server.requests = []
  return heard
}

const signIn = ({ brisko, controller }: TestApp) =>
  brisko.service?.setAuthToken('next', () => controller.showAppContent())

async function signOutOffline(): Promise<TestApp> {
  const app = await device.start()
  server.isDown = true
  app.controller.logout(true)
  await pass(1000)
  hear()
  return app
}

async function comeOnline({ controller }: TestApp): Promise<void> {
  server.isDown = false
  controller.setAppOnline()
  await pass(1000)
}

test('whoever signs out without a network gets no more notifications here once there is one', async () => {
  const app = await signOutOffline()
  await comeOnline(app)
  expect(hear()).toEqual([RELEASE])
  await comeOnline(app)
  expect(hear()).toEqual([])
})

test('the same after a restart, and with a push token that comes late', async () => {
  await signOutOffline()
  const app = await device.start()
  app.modules.push.pushDevice.token = null
  hear()
  await comeOnline(app)
  await pass(MINUTES)
  app.modules.push.pushDevice.refreshToken('a/b:c')
  await pass()
  expect(hear()).toEqual([RELEASE])
})

test('who signs in before the service hears of the sign-out gets only their own, also after a restart', async () => {
  const app = await signOutOffline()
  const { pushDevice } = app.modules.push
  pushDevice.token = null
  server.isDown = false
  signIn(app)
  await pass(5000)
  expect(app.controller.getUser()?.id).toBe('U1')
  await device.start()
  expect(hear()).toEqual([RELEASE, REGISTER])
  await device.start()
  expect(hear()).toEqual([REGISTER])
})

test('a release that is on its way reaches the service before the next registration', async () => {
  const app = await device.start()
  let deliver = () => {}
  app.modules.http.useHttp((request, onEnd) => {
    if (!request.url.includes('unregister-device')) return server.send(request, onEnd)
    deliver = () => void server.send(request, onEnd)
    return { abort() {} }
  })
  app.controller.logout(true)
  await pass(1000)
  hear()
  signIn(app)
  await pass(5000)
  expect(app.controller.getUser()?.id).toBe('U1')
  expect(hear()).toEqual([])
  deliver()
  await pass()
  expect(hear()).toEqual([RELEASE, REGISTER])
})

test('a service in trouble is told again, and so is one that knows another push token', async () => {
  server.answers.set(REGISTER, { status: 500 })
  const app = await device.start()
  expect(hear()).toEqual([REGISTER])
  server.answers.clear()
  await pass(5 * MINUTES)
  expect(hear()).toEqual([REGISTER])
  app.modules.push.pushDevice.refreshToken('new')
  await pass(10 * MINUTES)
  expect(hear()).toEqual([REGISTER])

  server.answers.set(RELEASE.replace('a%2Fb%3Ac', 'new'), { status: 503 })
  app.controller.logout(true)
  await pass(1000)
  expect(hear()).toHaveLength(1)
  server.answers.clear()
  await pass(10 * MINUTES)
  expect(hear()).toHaveLength(1)
})

test('what the registry refuses changes nothing else', async () => {
  server.answers.set(REGISTER, { status: 400 })
  server.answers.set(RELEASE, { status: 401 })
  const app = await device.start()
  await pass(10 * MINUTES)
  expect(hear()).toEqual([REGISTER])
  // The answer comes when somebody else is there.
  app.modules.http.useHttp((request, onEnd) => {
    const isRelease = request.url.includes('unregister-device')
    const send = () => void server.send(request, onEnd)
    setTimeout(send, isRelease ? 3000 : 0)
    return { abort() {} }
  })
  app.controller.logout(true)
  await pass(1000)
  signIn(app)
  await pass(10_000)
  expect(app.controller.getUser()?.id).toBe('U1')
})
