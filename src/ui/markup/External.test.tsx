import type { Done } from '../../api/types'
import type { EntityManager } from '../../entities/EntityManager'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { clipboard } from '../../platform/clipboard/index.node'
import { openedUrls } from '../../platform/openUrl/index.node'
import { told } from '../../platform/util/index.node'
import { External } from './External'

const mockAuth = { oneTimeAuth: jest.fn<void, [Done]>() }

jest.mock('../../app/appInstance', () => ({
  appInstance: { service: { isAuthenticated: () => true, auth: () => mockAuth } },
}))

const HOST = 'http://localhost:4400'
const WEB_APP = `${HOST}/webapp`

const entityManager = {} as EntityManager
const navigate = jest.fn()
const log = jest.spyOn(console, 'log').mockReturnValue()

const settle = () => new Promise((resolve) => setImmediate(resolve))

const clock = jest.spyOn(performance, 'now')
let time = 0

async function open(options: Parameters<typeof External.openBrowser>[0]): Promise<void> {
  // Later than a double press.
  time += 1000
  clock.mockReturnValue(time)
  External.openBrowser(options)
  await settle()
}

beforeEach(() => {
  openedUrls.length = 0
  alerts.length = 0
  navigate.mockClear()
  log.mockClear()
})

const openLink = (path: string) =>
  open({ type: 'THIRD_PARTY', path, navigation: { navigate }, entityManager })

test.each([
  ['/tasks/T1', 'Task', { taskId: 'T1' }],
  ['/tasks/T1/', 'Task', { taskId: 'T1' }],
  ['/tasks/T1/history', 'TaskHistory', { taskId: 'T1' }],
  ['/projects/P1/G1/T1', 'Project', { projectId: 'P1', groupId: 'G1', taskId: 'T1' }],
  ['/whiteboards/W1?x=/branches/1', 'Whiteboard', { itemId: 'W1' }],
  ['/whiteboards/W1/settings', 'WhiteboardSettings', { whiteboardId: 'W1' }],
  ['/mindmaps/M1#B1', 'Paper', { paperId: 'M1' }],
  ['/mindmaps/M1/idea-bank', 'PaperIdeaBank', { paperId: 'M1' }],
  ['/branches/B1?tab=COMMENT', 'PaperItem', { paperItemId: 'B1' }],
  ['/branches/B1/comments', 'PaperItem', { paperItemId: 'B1' }],
  ['/chat/D1/', 'People', { discussionId: 'D1' }],
])('a link to %s of the web app opens the screen %s', async (path, routeName, params) => {
  const [id] = Object.values(params)
  await openLink(WEB_APP + path)
  await openLink(WEB_APP.replace('http:', 'HTTPS:') + path)
  expect(navigate.mock.calls).toEqual(
    Array(2).fill([{ routeName, key: `${routeName}-${id}`, params }]),
  )
  expect(openedUrls).toEqual([])
})

test('every other link opens outside', async () => {
  const links = [
    `${WEB_APP}/whiteboard-elements/E1`,
    `${WEB_APP}/tasks/`,
    `https://elsewhere.test/?to=${WEB_APP}/tasks/T1`,
    'mailto:ann@a.test',
  ]
  for (const link of links) await openLink(link)
  await open({ type: 'THIRD_PARTY', path: `${WEB_APP}/tasks/T1` })
  await openLink('//a.test/x')
  expect(openedUrls).toEqual([...links, `${WEB_APP}/tasks/T1`, 'https://a.test/x'])
  expect(navigate).not.toHaveBeenCalled()
})

test('a double press on a link opens one page', async () => {
  const press = (path: string) => External.openBrowser({ type: 'THIRD_PARTY', path })
  for (const path of ['https://a.test/', 'https://a.test/', 'https://b.test/']) press(path)
  await openLink('https://b.test/')
  expect(openedUrls).toEqual(['https://a.test/', 'https://b.test/', 'https://b.test/'])
})

test.each([
  'javascript:alert(1)',
  ' javascript:alert(1)',
  'intent://x#Intent;end',
  'file:///data/secret',
  'https',
])('%s is never opened, but can be copied', async (path) => {
  const onSuccess = jest.fn()
  await open({ type: 'THIRD_PARTY', path, onSuccess })
  expect(openedUrls).toEqual([])
  expect(onSuccess).not.toHaveBeenCalled()
  expect(log.mock.calls).toEqual([
    ['External: Failed to open third-party url', '[REDACTED]', expect.any(Error)],
  ])
  expect(alerts[0]).toMatchObject({
    title: "Can't open browser",
    // Nobody should put it into the address bar.
    message: 'This link leads to no web page.',
  })
  pressAlertButton('COPY LINK')
  expect(clipboard.text).toBe(path)
})

test('the account site opens signed in when there is a token', async () => {
  const onSuccess = jest.fn()
  mockAuth.oneTimeAuth.mockImplementationOnce((done) => {
    done({ status: 200, body: { authToken: 'X' } })
  })
  await open({ type: 'ACCOUNT', path: '/updates', onSuccess })
  expect(onSuccess).toHaveBeenCalledTimes(1)
  mockAuth.oneTimeAuth.mockImplementationOnce((done) => {
    done({ status: 500, body: null })
  })
  await open({ type: 'ACCOUNT', path: '/updates' })
  expect(openedUrls).toEqual([
    `${HOST}/account/auth-one-time?token=X&continue=%2Fupdates`,
    `${HOST}/account/updates`,
  ])
})

test('a silent service opens one page of the account site, however often it was pressed', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] })
  const answers: Done[] = []
  mockAuth.oneTimeAuth.mockImplementation((done) => void answers.push(done))
  await open({ type: 'ACCOUNT', path: '/contacts' })
  await open({ type: 'ACCOUNT', path: '/contacts' })
  jest.advanceTimersByTime(4000)
  for (const answer of answers) answer({ status: 200, body: { authToken: 'X' } })
  await settle()
  expect(openedUrls).toEqual([`${HOST}/account/contacts`])
  jest.useRealTimers()
})

test('the kinds of links have their own addresses', async () => {
  await open({ type: 'AUTH', path: '/forgotten-password' })
  await open({ type: 'WEBSITE', path: '/privacy-policy/' })
  await open({ type: 'JUMP_LINK', path: '/x' })
  await open({ type: 'SUPPORT', path: '/ignored' })
  await open({ type: 'MINDMAP' })
  await open({ type: 'TASK' })
  expect(openedUrls).toEqual([
    `${HOST}/auth/forgotten-password`,
    `${HOST}/website/privacy-policy/`,
    `${HOST}/website/jump/x`,
    `${HOST}/website/jump/android/support`,
    `${HOST}/website/jump/mobile-mindmap`,
    `${HOST}/website/jump/mobile-tasks`,
  ])
  expect(() => External.openBrowser({ type: 'AUTH' })).toThrow(
    "External: Can't open authUrl url without path",
  )
  expect(() => External.openBrowser({ type: 'NONE' as 'AUTH' })).toThrow(
    "External: No openBrowser handler found for type 'NONE'",
  )
})

test('a forced update ends the app once the store is open', async () => {
  await open({ type: 'APP_STORE' })
  expect(told.exits).toBe(0)
  await open({ type: 'APP_STORE', forceUpdate: true })
  expect(told.exits).toBe(1)
})
