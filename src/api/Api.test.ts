/*
 * Checks which requests the API clients make and how they report failures, with a fake in place of
 * the network. The helper send installs a fresh fake with a chosen status, makes one call, waits
 * for its answer and turns the request into one line of text. The table compares that line with
 * the expected one, and the later tests look at the raw request, the answer or the order of
 * events. Calls that fail before a request are tested without send.
 */
import { EventBus } from '../basics/eventBus'
import { useHttp } from '../platform/http/index.node'
import { Api } from './Api'
import { EvernoteApi } from './EvernoteApi'
import { SnsApi } from './SnsApi'
import { fakeHttp } from './testing/fakeHttp'
import type { Done, RequestHandle } from './types'

const options = {
  url: '',
  sourceName: 'android',
  sourceVersion: '3.12.1',
  agent: 'tests',
  service: { getClientId: () => 'C1', authToken: 'token' },
}
const api = new Api({ ...options, url: 'http://api' })
const evernote = new EvernoteApi({ ...options, url: 'http://evernote' })
const sns = new SnsApi({ ...options, url: 'http://sns' })

let http: ReturnType<typeof fakeHttp>

beforeEach(() => {
  // The arrow looks up `http` at each request. No fake exists yet when this runs, and send
  // replaces it for each call.
  useHttp((request, onEnd) => http.sendHttp(request, onEnd))
  jest.spyOn(console, 'log').mockImplementation(() => {})
})

afterEach(() => {
  // A listener left over from one test would go on recording the events of the next.
  EventBus.off()
  useHttp()
  jest.restoreAllMocks()
})

/** Sends one request; gives it as text, without the time that every GET carries. */
async function send(call: (done: Done) => RequestHandle, status = 200) {
  http = fakeHttp(() => status)
  const response = await new Promise((resolve) => call(resolve))
  // If nothing was sent, request is undefined and so is sent, which the test of bad ids relies on.
  const [request] = http.requests
  // Decoding turns %5B%5D back into [] so that the table stays readable. The time is cut off only
  // at the very end of the address, so it has to be the last parameter.
  const url = request && decodeURIComponent(request.url).replace(/[?&]t=\d+$/, '')
  // An empty body drops out, so a POST without one leaves no space at the end.
  const sent = request && [request.method, url, request.body].filter(Boolean).join(' ')
  return { sent, request, response }
}

/**
 * Two kinds of ids are given on purpose: the expected address has only the tasks, which come
 * first.
 */
const ids = { taskIds: ['t'], paperItemIds: ['p'], extraSizes: ['small'] }

// The first entry of a row is the name of the test and also the exact request expected, including
// the order of the parameters. The row for init passes `update` as well and expects it not to be
// sent.
test.each<[string, (done: Done) => RequestHandle]>([
  ['GET http://api/v2/messages?start=120', (done) => api.getMessages({ start: 120 }, done)],
  ['GET http://api/v2/messages?start=6&end=9', (d) => api.getMessages({ start: 6, end: 9 }, d)],
  ['POST http://api/v2/client', (done) => api.register(done)],
  [
    'DELETE http://api/v2/client',
    (done) => api.unregister({ authToken: 'old', clientId: 'C0' }, done),
  ],
  [
    'GET http://api/v2/init?projectIds[]=a&projectIds[]=b',
    (done) => api.init({ update: true, projectIds: ['a', 'b'] }, done),
  ],
  [
    'GET http://api/v2/tasks/search?query=x&start=1&includeTasksWithoutProjects=true',
    (done) => api.searchEntity('TASK', null, 'x', 1, done),
  ],
  [
    'GET http://api/v2/tasks/search?query=x&start=1&projectId=P',
    (done) => api.searchTasks({ type: 'PROJECT', id: 'P' }, 'x', 1, done),
  ],
  [
    'GET http://api/v2/tasks/search?query=x&start=1&includeTasksWithoutProjects=true&plannerTasks=true',
    (done) => api.searchTasks({ type: 'PLANNER' }, 'x', 1, done),
  ],
  [
    'GET http://api/v2/paper-items/search?query=x&start=11&paperId=P',
    (done) => api.searchEntity('PAPER_ITEM', { type: 'PAPER', id: 'P' }, 'x', 11, done),
  ],
  [
    'GET http://api/v2/tasks/thumbnail-urls?taskIds[]=t&extraSizes[]=small',
    (done) => api.getEntityAttachmentThumbnailUrls(ids, done),
  ],
  [
    'GET http://api/v2/discussion-messages/d/attachments/a/url?extraSizes[]=mediumUrl',
    (done) => api.getDownloadLocation('DISCUSSION_MESSAGE', 'd', 'a', done),
  ],
  [
    'POST http://api/v2/papers/p/public-password {"password":null}',
    (done) => api.updatePublicBoardPassword('PAPER', 'p', null, done),
  ],
  [
    'GET http://api/v2/discussions/d/discussion-messages',
    (done) => {
      // With no `lt` given, the address must not carry an empty or undefined parameter.
      return api.getDiscussionMessages({ discussionId: 'd' }, done)
    },
  ],
])('%s', async (sent, call) => {
  expect((await send(call)).sent).toBe(sent)
})

test('an id from outside stays one segment of the path', async () => {
  // The %2F at the end is escaped already. It has to become %252F, or the server would decode it
  // to a slash that the id doesn't contain.
  const hostile = '../x?y#z%2F'
  const task = await send((done) => api.getEntity({ entityType: 'TASK', entityId: hostile }, done))
  // Looks at the raw address, since the text from send is decoded and would hide missing escapes.
  expect(task.request?.url).toContain('/v2/tasks/..%2Fx%3Fy%23z%252F?t=')
  const device = await send((done) => sns.unregisterDeviceForAnyUser('a/b:c', done))
  expect(device.request?.url).toBe('http://sns/unregister-device-notifications/a%2Fb%3Ac')
  // The options hold a token, but this call is made for any user and must not send it.
  expect(device.request?.headers).not.toHaveProperty('X-Auth-Token')
})

// Escaping can't help with these: it leaves dots as they are, and an address like
// /v2/project-stats/.. is resolved to its parent. So the caller gets a 404 without any request.
test.each(['', '.', '..'])('the id "%s" is not sent and not found', async (id) => {
  const notFound = {
    sent: undefined,
    response: { status: 404, body: { error: { code: 'NOT_FOUND' } } },
  }
  expect(await send((done) => api.getProjectStats(id, done))).toMatchObject(notFound)
  expect(await send((done) => evernote.sendToEvernote('t', id, done))).toMatchObject(notFound)
})

test('messages that are gone are announced after the network and before the caller', async () => {
  // Names of events and the status seen by the caller go into one list, so a single comparison
  // proves their order.
  const seen: unknown[] = []
  EventBus.on('all', (name: string) => seen.push(name))
  await send((done) => {
    return api.getMessages({ start: 5 }, (response) => {
      seen.push(response.status)
      done(response)
    })
  }, 404)
  expect(seen).toEqual(['api:network', 'api/messages/404', 404])
})

// These errors are thrown at the call itself and don't arrive through done.
test('what no route serves fails at once', () => {
  const done = () => {}
  expect(() => api.getMessages({ start: 0 }, done)).toThrow('start is required')
  expect(() => Api.getEntityUri('IMPORT_JOB')).toThrow(
    'Unable to getEntity. entityType=IMPORT_JOB not registered',
  )
  expect(() => api.searchEntity('PAPER', null, '', 1, done)).toThrow('PAPER search not implemented')
  expect(() => api.getEntityAttachmentThumbnailUrls({}, done)).toThrow('must be provided')
  expect(Api.getEntityResponsePath('USER_TASK_DATA')).toBe('userTaskDatas')
})
