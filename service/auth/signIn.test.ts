import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import { twoFactorLogin } from '../demoLogin'
import type { NotificationRecord } from '../entities/records'
import { NEW_PASSWORD, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const board = documentId('autumn')
const chairTask = taskId('autumn', 'Sketch the reading chair')

const service = testService()

test('a code or a recovery code completes a sign-in, each once', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { email, password, recoveryCodes } = twoFactorLogin
  const post = async (path: string, more = {}) => {
    const { status, body } = await ellen.call('POST', `/auth${path}`, { email, password, ...more })
    return [status, body?.error?.code ?? Object.keys(body ?? {})[0]]
  }
  expect(await post('/login')).toEqual([200, 'twoFactorAuthFactor'])
  const old = service.findInLog(/code is (\d{6})/)
  expect(await post('/resend-two-factor-auth-token')).toEqual([204, undefined])
  const token = service.findInLog(/code is (\d{6})/)
  expect(await post('/login/two-factor', { token: old === token ? 'x' : old })).toEqual([
    400,
    'TWO_FACTOR_AUTH_TOKEN_INVALID',
  ])
  expect(await post('/login/two-factor', { token })).toEqual([200, 'authToken'])
  expect(await post('/login/two-factor', { token })).toEqual([400, 'TWO_FACTOR_AUTH_TOKEN_INVALID'])
  const code = recoveryCodes[0]
  expect(await post('/login/two-factor/recovery', { code })).toEqual([200, 'authToken'])
  expect(await post('/login/two-factor/recovery', { code })).toEqual([
    400,
    'TWO_FACTOR_AUTH_RECOVERY_CODE_INVALID',
  ])
  for (let guess = 0; guess < 10; guess++) await post('/login', { password: `guess ${guess}` })
  expect(await post('/login')).toEqual([429, 'TOO_MANY_REQUESTS'])
})

test('someone invited by address gets the board once the address is confirmed, not before', async () => {
  const ellen = await TestClient.signIn(service.running)
  const email = 'nora@tovra.test'
  const members = [{ _id: 'nora', userId: null, email, fullname: null, permissionGroup: 'DEFAULT' }]
  const data = { projectId: board, members }
  expect((await ellen.send({ _id: 'x', type: 'ADD_PROJECT_MEMBERS', data })).results).toEqual([200])

  const nora = await TestClient.signUp(service.running, email)
  expect((await nora.call('GET', `/api/v2/projects/${board}`)).status).toBe(403)
  await ellen.send(update('TASK', chairTask, (patches) => patches.update('name', 'Secret')))
  expect(await nora.receive()).toEqual([])

  // Whoever signs in before that may have lost the mail, and gets another one. Both links are good.
  const link = service.findInLog(/confirm your address: (\S+)/)
  await TestClient.signIn(service.running, email, NEW_PASSWORD)
  const other = service.findInLog(/confirm your address: (\S+)/)
  expect(other).not.toBe(link)
  // A mail program may look at it first, and somebody else may have signed up with her address.
  expect(await (await fetch(link)).text()).toContain('The password that you signed up with')
  expect(await service.confirmAddress('a guess')).toContain('not the password')
  expect(await nora.receive()).toEqual([])
  expect(await service.confirmAddress()).toContain('is confirmed')
  expect(await nora.receive()).toMatchObject([
    { type: 'UPDATE_ENTITY', data: { type: 'USER', id: nora.userId } },
  ])
  // Her next registration gives another channel, so that the app loads everything.
  expect(await nora.register()).toBe(0)
  const { body } = await nora.call('GET', `/api/v2/projects/${board}`)
  expect(body.tasks.length).toBeGreaterThan(10)
  for (const each of [other, link]) {
    expect(await (await fetch(each)).text()).toContain('is confirmed')
  }
  expect(await (await fetch(`${link}x`)).text()).toContain('has expired')
})

test('the news that are for the owner of an address wait until it is confirmed', async () => {
  const ellen = await TestClient.signIn(service.running)
  const email = 'nora@tovra.test'
  const members = [{ _id: 'nora', userId: null, email, fullname: null, permissionGroup: 'DEFAULT' }]
  const data = { projectId: board, members }
  await ellen.send({ _id: 'before', type: 'ADD_PROJECT_MEMBERS', data })
  const nora = await TestClient.signUp(service.running, email)
  const nameBoard = (name: string) =>
    ellen.send(update('PROJECT', board, (patches) => patches.update('name', name)))
  await nameBoard('Secret')
  await nameBoard('Secret plan')

  const getNews = async () => {
    const { notifications, undismissedNotificationCount: count } = await nora.getInitialData()
    const { body } = await nora.call('GET', '/api/v2/notifications')
    expect([body.notifications.length, count]).toEqual([notifications.length, notifications.length])
    return notifications
      .filter(({ type }: NotificationRecord) => type === 'PROJECT')
      .map(({ data }: NotificationRecord) => data.type)
  }
  expect([await nora.receive(), await getNews()]).toEqual([[], []])
  await service.confirmAddress()
  expect(await getNews()).toEqual(['NAME_UPDATED', 'MEMBER_ADDED'])
})
