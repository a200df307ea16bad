import type { ModelOf } from '../../models/collections'
import { createMemoryFiles } from '../../platform/files/index.node'
import type { LocalNotification } from '../../platform/push'
import { pass, type TestApp, TestDevice } from '../testing/TestDevice'
import { TestServer } from '../testing/TestServer'

let server: TestServer
let device: TestDevice

beforeEach(() => {
  jest.useFakeTimers()
  server = new TestServer()
  server.lists.tasks?.push({ _id: 'T1', version: 1, name: 'A', createdAt: '2024-01-01' })
  device = new TestDevice(server)
  device.signIn()
})

afterEach(() => jest.clearAllTimers())

const getTask = (app: TestApp, id: string): ModelOf<'TASK'> | undefined =>
  app.entityManager.getCollection('TASK').get(id)

const getName = (app: TestApp, id = 'T1') => getTask(app, id)?.get('name')

function rename(app: TestApp, name: string, id = 'T1'): void {
  const entity = getTask(app, id)
  if (!entity) throw new Error(`No task ${id}`)
  const patches = app.entityManager.createPatchBuilder().update('name', name).getPatches()
  app.entityManager.updateEntity({ entity, patches })
}

const addTask = (app: TestApp, _id: string, name: string) =>
  app.entityManager.addEntity({ entityType: 'TASK', attributes: { _id, name } })

const countQueued = (app: TestApp) => app.controller.outboundMessageManager?.messageQueue.length

const countRequests = (name: string) => server.requests.filter((each) => each === name).length

function goOffline(app: TestApp): void {
  server.isDown = true
  const { network } = app.modules.network
  // The first report only tells the state at the start.
  network.report(true)
  network.report(false)
}

/** Keeps the answer of a route until the function that it gives is called. */
function holdBack(app: TestApp, route: string): () => void {
  let deliver = () => {}
  const { useHttp: plugIn } = app.modules.http
  plugIn((request, onEnd) => {
    const isHeld = request.url.includes(route)
    return server.send(request, isHeld ? (result) => (deliver = () => onEnd(result)) : onEnd)
  })
  return () => deliver()
}

describe('starting', () => {
  test('the first start loads all from the server, the next one from the disk', async () => {
    await device.start()
    expect(countRequests('GET /v2/init')).toBe(1)
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    const app = await device.start()
    expect(countRequests('GET /v2/init')).toBe(1)
    expect(getName(app)).toBe('B')
    expect(await app.getStored('dbUpdateInProgress')).toBe(false)
  })

  test('offline work outlives a full reload and is applied once', async () => {
    const offline = await device.start()
    goOffline(offline)
    rename(offline, 'B')
    addTask(offline, 'T2', 'New')
    rename(offline, 'Newer', 'T2')
    await pass()

    server.isDown = false
    server.publishNoise(80)
    server.requests = []
    server.answers.set('POST /v2/sync', { status: 500 })
    const app = await device.start()
    expect(countRequests('GET /v2/init')).toBe(1)
    expect([getName(app), getName(app, 'T2')]).toEqual(['B', 'Newer'])
    expect(server.applied).toEqual([])

    server.answers.clear()
    await pass(5000)
    expect([getName(app), getName(app, 'T2')]).toEqual(['B', 'Newer'])
    expect(server.find('TASK', 'T1')?.name).toBe('B')
    expect(server.find('TASK', 'T2')?.name).toBe('Newer')
    expect(server.applied).toHaveLength(3)
    expect(countQueued(app)).toBe(0)
    expect(countQueued(await device.start())).toBe(0)
  })

  test('what is changed while only the service is out of reach follows soon after', async () => {
    await device.start()
    server.isDown = true
    const app = await device.start()
    app.modules.network.network.report(true)
    await pass(60_000)
    rename(app, 'B')
    server.isDown = false
    await pass(30_000)
    expect(server.find('TASK', 'T1')?.name).toBe('B')
  })

  test('a clock that is set right while the app runs is compared with the service again', async () => {
    await device.start()
    const count = countRequests('GET /v2/time')
    await pass(10 * 60_000)
    expect(countRequests('GET /v2/time')).toBe(count)
    jest.setSystemTime(Date.now() - 5 * 60 * 60_000)
    await pass(10 * 60_000)
    expect(countRequests('GET /v2/time')).toBe(count + 1)
  })

  test('a device that falls asleep before the service tells the time asks again', async () => {
    const app = await device.start()
    const deliver = holdBack(app, '/v2/time')
    app.controller.syncWithServerTime()
    await pass()
    jest.setSystemTime(Date.now() + 8 * 60 * 60_000)
    deliver()
    await pass(0)
    deliver()
    addTask(app, 'T2', 'New')
    expect(getTask(app, 'T2')?.get('createdAt')).toBe(new Date().toISOString())
  })

  test('a change whose answer was lost gives way to what others made of it since', async () => {
    const app = await device.start()
    const { send } = server
    const { useHttp: plugIn } = app.modules.http
    plugIn((request, onEnd) => send(request, request.url.includes('/v2/sync') ? () => {} : onEnd))
    server.isTelling = false
    rename(app, 'B')
    await pass()
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'C' }])
    server.publishNoise(80)

    server.isTelling = true
    const next = await device.start()
    await pass(2000)
    expect(getName(next)).toBe('C')
    expect(countQueued(next)).toBe(0)
  })

  test('an update that was cut short stays marked until a start online has mended it', async () => {
    const first = await device.start()
    first.modules.store.Store.beginDbUpdate()
    await pass()

    server.isDown = true
    server.requests = []
    const offline = await device.start()
    expect(getName(offline)).toBe('A')
    expect(await offline.getStored('dbUpdateInProgress')).toBe(true)

    server.isDown = false
    const online = await device.start()
    expect(countRequests('GET /v2/init')).toBe(1)
    expect(await online.getStored('dbUpdateInProgress')).toBe(false)
  })

  test('a start out of reach of the service shows the data before messages are asked for again', async () => {
    await device.start()
    server.isDown = true
    const app = await device.start()
    expect(app.brisko.ready).toBe(true)
    server.isDown = false
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass(30_000)
    expect(getName(app)).toBe('B')
  })

  test('a change that was dropped with a refused call is gone at the next start too', async () => {
    const app = await device.start()
    server.answers.set('POST /v2/sync', { status: 400 })
    rename(app, 'B')
    await pass()
    expect(countQueued(app)).toBe(0)
    expect(getName(app)).toBe('B')
    server.answers.clear()
    expect(getName(await device.start())).toBe('A')
  })

  test('a damaged file of users costs nobody the sign-in or their work', async () => {
    const first = await device.start()
    goOffline(first)
    rename(first, 'B')
    await pass()
    await device.disk.writeText('/documents/db/USER.db', '{"_id":"U1","vers\n')
    const app = await device.start()
    await pass(10_000)
    expect(app.modules.alerts.alerts).toMatchObject([{ title: 'Unable to connect to Tovra' }])
    server.isDown = false
    await pass(20_000)
    expect(app.brisko.ready).toBe(true)
    expect(app.events).not.toContain('loggingOut')
    expect(app.controller.getUser()?.id).toBe('U1')
    expect(getName(app)).toBe('B')
  })

  test('an entity whose copy is in doubt is fetched again, whatever comes in between', async () => {
    const first = await device.start()
    for (const id of ['T9', 'T1']) first.modules.store.Store.set(`unsettled:${id}`, 'TASK')
    await pass()
    const task = server.find('TASK', 'T1')
    if (task) task.name = 'B'
    server.answers.set('GET /v2/tasks/T1', { status: 503 })
    const app = await device.start()
    await pass(1000)
    expect(getName(app)).toBe('A')
    // A service that lags behind its own messages is asked ever less.
    const outdated = { tasks: [{ ...task, version: 0 }] }
    server.answers.set('GET /v2/tasks/T1', { status: 200, body: outdated })
    server.requests = []
    await pass(60_000)
    expect(countRequests('GET /v2/tasks/T1')).toBeLessThan(10)
    server.answers.clear()
    await pass(30_000)
    expect(getName(app)).toBe('B')
    expect(app.modules.store.Store.findKeys('unsettled:')).toEqual([])
  })

  test('a first start needs a connection', async () => {
    server.isDown = true
    const app = await device.start()
    expect(app.modules.alerts.alerts).toMatchObject([{ title: 'Tovra Migration' }])
    expect(app.brisko.ready).toBe(false)
  })
})

describe('loading anew', () => {
  test.each([
    ['a lost connection', { status: 0 }],
    ['a service in trouble', { status: 500, body: { message: 'x' } }],
    ['an empty answer', { status: 200 }],
    ['a word of something else', { status: 403, body: { message: 'x' } }],
    ['a service that is busy', { status: 429 }],
  ])('%s keeps the user signed in, and the reload follows', async (_, answer) => {
    const app = await device.start()
    const done = jest.fn()
    server.answers.set('GET /v2/init', answer)
    app.controller.reInit(done)
    await pass(1000)
    rename(app, 'B')
    await pass()
    expect(getName(app)).toBe('B')
    expect(app.events).not.toContain('loggingOut')
    expect(await app.getStored('dbUpdateInProgress')).toBe(true)

    server.answers.clear()
    app.controller.setAppOffline()
    app.controller.setAppOnline()
    await pass(2000)
    expect(done).toHaveBeenCalledTimes(1)
    expect(getName(app)).toBe('B')
    expect(await app.getStored('dbUpdateInProgress')).toBe(false)
  })

  test('what another device has dismissed meanwhile leaves the tray', async () => {
    const answerWith = (...ids: string[]) => {
      const notifications = ids.map((_id) => ({ _id, version: 1, timestamp: '2024-01-01' }))
      const undismissedNotificationCount = ids.length
      const body = {
        ...server.lists,
        user: server.user,
        notifications,
        undismissedNotificationCount,
      }
      server.answers.set('GET /v2/init', { status: 200, body })
    }
    answerWith('old', 'new')
    const app = await device.start()
    const { pushDevice } = app.modules.push
    pushDevice.tray = [{ id: 'old' }, { id: 'new' }] as never
    const shown = ['old', 'new'].map((notificationId) => ({ notificationId }))
    app.modules.store.Store.set('localFcmNotifications', shown)
    answerWith('new')
    app.controller.reInit()
    await pass()
    expect([pushDevice.badge, pushDevice.tray]).toEqual([1, [{ id: 'new' }]])
  })

  test('a reload begins as soon as the user’s changes are with the server', async () => {
    const app = await device.start()
    server.requests = []
    const answer = holdBack(app, '/v2/sync')
    rename(app, 'B')
    app.controller.reInit()
    await pass(1000)
    expect(countRequests('GET /v2/init')).toBe(0)
    answer()
    await pass()
    expect(countRequests('GET /v2/init')).toBe(1)
  })

  test('a refusal of the server signs the user out, whose unsent text waits', async () => {
    const app = await device.start()
    const draft = `draft:${app.controller.getUser()?.id}:T1`
    app.modules.store.Store.set(draft, 'half')
    server.answers.set('GET /v2/init', { status: 403, body: { error: {} } })
    app.controller.reInit()
    await pass(1000)
    expect(app.events).toContain('loggedOut')
    expect(await app.getStored(draft)).toBe('half')
  })

  test('a service that goes out between registration and load keeps the user signed in too', async () => {
    await device.start()
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    server.publishNoise(80)
    server.answers.set('GET /v2/init', { status: 503, body: { error: {} } })
    const app = await device.start()
    await pass(1000)
    expect(app.brisko.ready).toBe(true)
    expect(app.events).not.toContain('loggingOut')
    // It answers all else, and is asked for this ever less.
    server.requests = []
    await pass(60_000)
    expect(countRequests('GET /v2/init')).toBeLessThan(10)

    server.answers.clear()
    await pass(30_000)
    expect(getName(app)).toBe('B')
    expect(await app.getStored('dbUpdateInProgress')).toBe(false)
  })

  test('of hundreds of boards only those opened last are named, and stay loaded', async () => {
    const ids = Array.from({ length: 310 }, (_, at) => `P${at}`)
    server.lists.projects?.push(...ids.map((_id) => ({ _id, version: 1, name: _id })))
    const app = await device.start()
    const getBoard = (id: string) => app.entityManager.getCollection('PROJECT').get(id)
    for (const id of ids) {
      const board = getBoard(id)
      if (board) app.entityManager.setProjectLoaded(board, true)
    }
    app.controller.setOpenDocuments(['P7'])
    app.controller.setOpenDocuments([], { taskIds: ['T1'], paperItemIds: [] })
    const urls: string[] = []
    app.modules.http.useHttp((request, onEnd) => {
      urls.push(request.url)
      return server.send(request, onEnd)
    })
    app.controller.reInit()
    await pass(2000)
    const latest = [...ids.slice(211), 'P7']
    const url = new URL(urls.find((each) => each.includes('/v2/init')) ?? '')
    expect(url.searchParams.getAll('projectIds[]')).toEqual(latest)
    // An open task comes along, whatever board it is on.
    expect(url.searchParams.getAll('taskIds[]')).toEqual(['T1'])
    expect(ids.filter((id) => getBoard(id)?.loaded).sort()).toEqual(latest.sort())
    expect(await app.getStored('loadedProjectIds')).toHaveLength(100)
  })

  test('a board that is opened during a reload is fetched again after it', async () => {
    server.lists.projects?.push({ _id: 'P1', version: 1, name: 'Plan' })
    const app = await device.start()
    const board = app.entityManager.getCollection('PROJECT').get('P1')
    if (!board) throw new Error('No board')
    const deliver = holdBack(app, '/v2/init')
    app.controller.reInit()
    await pass()
    app.controller.setOpenDocuments(['P1'])
    app.entityManager.setProjectLoaded(board, true)
    const body = { projects: [{ ...server.find('PROJECT', 'P1') }] }
    server.answers.set('GET /v2/projects/P1', { status: 200, body })
    deliver()
    await pass()
    expect(countRequests('GET /v2/projects/P1')).toBe(1)
    expect(board.loaded).toBe(true)
  })

  test('a task and a branch that are opened during a reload outlive it, unless they have gone', async () => {
    server.lists.papers = [{ _id: 'M1', version: 1, name: 'Map' }]
    const app = await device.start()
    const { entityManager, controller } = app
    const deliver = holdBack(app, '/v2/init')
    controller.reInit()
    await pass()
    const [task, gone] = ['T2', 'T3'].map((_id) => ({ _id, version: 1, name: _id }))
    const branch = { _id: 'B1', version: 1, type: 'node', paperId: 'M1' }
    entityManager.loadEntities({ data: { tasks: [task, gone], paperItems: [branch] } })
    const map = entityManager.getCollection('PAPER').get('M1')
    if (map) entityManager.setPaperLoaded(map, true)
    controller.setOpenDocuments([], { taskIds: ['T2', 'T3'], paperItemIds: ['B1'] })
    const find = () => [
      getTask(app, 'T2'),
      entityManager.getCollection('PAPER_ITEM').get('B1'),
      getTask(app, 'T3'),
    ]
    const opened = find()
    expect(opened).not.toContain(undefined)
    const answer = (route: string, body: object) =>
      server.answers.set(`GET /v2/${route}`, { status: 200, body })
    answer('tasks/T2', { tasks: [task], groups: [{ _id: 'G1', version: 1, name: 'To do' }] })
    answer('paper-items/B1', { paperItems: [branch] })
    answer('papers/M1', { papers: [{ _id: 'M1', version: 1 }], paperItems: [branch] })
    deliver()
    expect(find()).toEqual(opened)
    await pass()
    expect(find()).toEqual([...opened.slice(0, 2), undefined])
    expect(entityManager.getCollection('GROUP').get('G1')).toBeDefined()
    expect(map?.loaded).toBe(true)
  })

  test('an answer from before a move to another channel is of no use any more', async () => {
    const app = await device.start()
    const deliver = holdBack(app, '/v2/messages')
    server.publishNoise(1)
    const polled = jest.fn()
    app.controller.getAndQueueMessages(polled)
    await pass()
    app.controller.reRegisterClient(() => app.controller.reInit())
    await pass()
    deliver()
    expect(polled).toHaveBeenCalledTimes(1)
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    expect(getName(app)).toBe('B')
  })

  test('what the user changes meanwhile is neither lost nor doubled', async () => {
    const app = await device.start()
    const deliver = holdBack(app, '/v2/init')
    app.controller.reInit()
    await pass()
    server.isTelling = false
    rename(app, 'B')
    addTask(app, 'T2', 'New')
    await pass(3000)
    expect(server.applied).toHaveLength(2)
    deliver()
    await pass()
    expect([getName(app), getName(app, 'T2')]).toEqual(['B', 'New'])
  })

  test('a notification that is dismissed meanwhile does not count any more', async () => {
    const notifications = [{ _id: 'N1', version: 1, timestamp: '2024-01-01' }]
    const body = { ...server.lists, user: server.user, notifications }
    const answer = { status: 200, body: { ...body, undismissedNotificationCount: 1 } }
    server.answers.set('GET /v2/init', answer)
    const app = await device.start()
    const deliver = holdBack(app, '/v2/init')
    app.controller.reInit()
    await pass()
    const held = app.entityManager.getCollection('NOTIFICATION')
    const patches = app.entityManager.createPatchBuilder().update('dismissed', true).getPatches()
    app.entityManager.updateEntity({ entity: held.get('N1') as ModelOf<'NOTIFICATION'>, patches })
    deliver()
    await pass()
    expect(held.getUndismissedCount()).toBe(0)
  })

  test('a message from before a reload does not hurry those that came after it', async () => {
    const app = await device.start()
    const receiveNew = async (id: string) => {
      server.lists.tasks?.push({ _id: id, version: 1, name: 'New' })
      const deliver = holdBack(app, `/v2/tasks/${id}`)
      server.change('TASK', id, [{ op: 'UPDATE', path: '/name', value: 'Newer' }])
      await pass()
      return deliver
    }
    const endFirst = await receiveNew('T2')
    app.controller.reInit()
    await pass()
    const endSecond = await receiveNew('T3')
    endFirst()
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    expect(getName(app)).toBe('A')
    endSecond()
    await pass()
    expect([getName(app), getName(app, 'T3')]).toEqual(['B', 'Newer'])
  })

  test('what a reload has gone over does not come again at the next start', async () => {
    const app = await device.start()
    server.lists.tasks?.push({ _id: 'T2', version: 1, name: 'New' })
    holdBack(app, '/v2/tasks/T2')
    server.change('TASK', 'T2', [{ op: 'UPDATE', path: '/name', value: 'Newer' }])
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    const before = (await app.getStored('sequenceNumber')) as number
    app.controller.reInit()
    await pass()
    expect(getName(app)).toBe('B')
    expect(await app.getStored('sequenceNumber')).toBe(before + 1)
  })

  test('reloads that are asked for together follow each other', async () => {
    const app = await device.start()
    const ends: string[] = []
    server.requests = []
    app.controller.reInit(() => ends.push('first'))
    app.controller.reInit(() => ends.push('second'))
    expect(countRequests('GET /v2/init')).toBe(0)
    await pass()
    expect(ends).toEqual(['first', 'second'])
    expect(countRequests('GET /v2/init')).toBe(2)
  })

  test('a client that fell too far behind starts over, also when it is cut short', async () => {
    const app = await device.start()
    const clientId = app.brisko.service?.getClientId()
    server.publishNoise(77)
    server.answers.set('GET /v2/init', { status: 0 })
    app.controller.checkSequenceNumber()
    await pass(1000)
    expect(app.brisko.service?.getClientId()).not.toBe(clientId)

    server.answers.clear()
    server.requests = []
    await device.start()
    expect(countRequests('GET /v2/init')).toBe(1)
  })

  test('a move to another channel that got no answer is completed in the foreground', async () => {
    const app = await device.start()
    const { channelId } = app.controller.session
    server.isDown = true
    app.controller.reRegisterClient()
    await pass()
    server.isDown = false
    app.controller.checkSequenceNumber()
    await pass()
    expect(app.controller.session.channelId).not.toBe(channelId)
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    expect(getName(app)).toBe('B')
  })

  test('after a step of the sign-up nothing of the new channel is missed', async () => {
    const app = await device.start()
    rename(app, 'B')
    await pass()
    server.isTelling = false
    rename(app, 'C')
    await pass()
    server.endChannels()
    server.isTelling = true
    app.controller.showAppContent()
    await pass()
    expect(countQueued(app)).toBe(0)
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'D' }])
    await pass()
    expect(getName(app)).toBe('D')
  })

  test.each([
    { wait: 1000, shown: ['B'] },
    { wait: 3000, shown: ['A', 'B'] },
  ])('a step of the sign-up goes on as the service says, after $wait ms too', async (each) => {
    const app = await device.start()
    const names: unknown[] = []
    app.modules.eventBus.EventBus.on('em:user:set', () => names.push(getName(app)))
    server.isTelling = false
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    const answer = holdBack(app, '/v2/client')
    app.controller.showAppContent()
    await pass(each.wait)
    answer()
    await pass()
    expect(names).toEqual(each.shown)
  })

  test('what is deleted while such a step reads the local data stays deleted', async () => {
    const app = await device.start()
    const { controller } = app
    const load = controller.loadInitData.bind(controller)
    jest.spyOn(controller, 'loadInitData').mockImplementationOnce((...args) => {
      server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/deleted', value: true }])
      load(...args)
    })
    holdBack(app, '/v2/client')
    controller.showAppContent()
    await pass(3000)
    expect(countRequests('GET /v2/init')).toBe(1)
    expect(getTask(app, 'T1')).toBeUndefined()
  })

  test('such a step waits until a slow disk has what was being written', async () => {
    const name = 'x'.repeat(1000)
    for (let at = 2; at < 1000; at += 1) {
      server.lists.tasks?.push({ _id: `T${at}`, version: 1, name, createdAt: '2024-01-01' })
    }
    device.disk = createMemoryFiles({ pause: () => new Promise((run) => setTimeout(run, 100)) })
    const app = await device.start()
    while (app.brisko.controller?.entityManager?.getCollection('TASK').get('T1') === undefined) {
      await pass(20)
    }
    app.controller.showAppContent()
    await pass(30_000)
    // A damaged file would lead to a load.
    const next = await device.start()
    await pass(10_000)
    expect(countRequests('GET /v2/init')).toBe(2)
    expect(next.entityManager.getCollection('TASK')).toHaveLength(999)
  })

  test('a straggler of the earlier channel does not count on the new one', async () => {
    const first = await device.start()
    server.change('TASK', 'T1', [])
    await pass()
    const { inboundMessageManager: queue } = first.controller
    const sequenceNumber = queue?.getExpectedSequenceNumber() ?? 0
    const answer = holdBack(first, '/v2/client')
    first.controller.reRegisterClient(() => first.controller.reInit())
    await pass()
    answer()
    const straggler = { _id: '', timestamp: '', clientId: '', type: 'NOISE', data: {} }
    queue?.queueMessage({ ...straggler, sequenceNumber }, 'pubnub')
    await pass()

    const app = await device.start()
    server.change('TASK', 'T1', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    expect(getName(app)).toBe('B')
  })

  test('a board that is being filled from a template is told of the end, over a restart', async () => {
    const boards = [
      { _id: 'P1', version: 1, name: 'Plan' },
      { _id: 'P2', version: 1, name: 'Fair', type: 'TEMPLATE' },
    ]
    server.lists.projects?.push(...boards)
    const first = await device.start()
    server.isDown = true
    const data = { destinationProjectId: 'P1', templateProjectId: 'P2' }
    const messageType = 'IMPORT_TEMPLATE_INTO_PROJECT'
    first.entityManager.queueCustomMessage({ messageType, data })
    await pass()

    const app = await device.start()
    await pass(1000)
    const board = app.entityManager.getCollection('PROJECT').get('P1')
    const told = jest.fn()
    app.modules.toasts.registerToastShower(told)
    board?.on('import:loaded', told)
    expect(board?.importLoading).toBe(true)
    server.isDown = false
    app.controller.setAppOnline()
    await pass(5000)
    expect(board?.importLoading).toBe(false)
    expect(told.mock.calls).toEqual([[], ["Finished creating Task Board from 'Fair'", 'short']])
  })

  test('a request whose acknowledgement was missed no longer keeps its board waiting', async () => {
    server.lists.projects?.push({ _id: 'P1', version: 1, name: 'Plan' })
    const app = await device.start()
    server.isTelling = false
    app.entityManager.queueCustomMessage({
      messageType: 'ADD_PROJECT_MEMBERS',
      data: { projectId: 'P1' },
    })
    await pass()
    expect(countQueued(app)).toBe(1)

    const next = await device.start()
    const getBoard = () => next.entityManager.getCollection('PROJECT').get('P1')
    expect(getBoard()?.membersLoading).toBe(false)
    expect(countQueued(next)).toBe(0)
  })
})

describe('logging out', () => {
  async function startWithChanges(): Promise<TestApp> {
    const app = await device.start()
    goOffline(app)
    rename(app, 'B')
    rename(app, 'C')
    await pass()
    server.isDown = false
    app.events.length = 0
    server.requests = []
    return app
  }

  test('asks about unsent changes and discards them only then', async () => {
    const app = await startWithChanges()
    const clientId = app.brisko.service?.getClientId()
    const { alerts, pressAlertButton } = app.modules.alerts
    app.controller.logout()
    expect(alerts).toMatchObject([{ title: 'Unsynced Changes', dismissable: true }])
    pressAlertButton('Cancel')
    await pass(1000)
    expect(app.events).toEqual([])

    app.controller.logout()
    pressAlertButton('Discard Changes')
    const joined = jest.fn()
    app.controller.logout(false, true, joined)
    await pass(1000)
    expect(app.events.filter((name) => name.startsWith('logg'))).toEqual([
      'loggingOut',
      'loggedOut',
    ])
    expect(joined).toHaveBeenCalledTimes(1)
    expect(server.requests.filter((name) => !name.includes('sns'))).toEqual([
      'POST /auth/logout',
      'DELETE /v2/client',
    ])
    expect(device.credentials.size).toBe(0)
    expect(app.brisko.service?.getClientId()).not.toBe(clientId)
    expect(await app.getStored('authUserId')).toBe(null)
    expect(await app.getStored('dbUpdateInProgress')).toBe(false)

    device.signIn()
    const next = await device.start()
    expect(getName(next)).toBe('A')
    expect(server.applied).toEqual([])
  })

  test('keeps unsent changes for the next sign-in when it is forced', async () => {
    const app = await startWithChanges()
    const { alerts, pressAlertButton } = app.modules.alerts
    app.controller.logout()
    expect(alerts).toHaveLength(1)
    app.controller.logout(true, false)
    pressAlertButton('Discard Changes')
    await pass(1000)
    expect(server.applied).toEqual([])

    app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(5000)
    expect(getName(app)).toBe('C')
    expect(server.find('TASK', 'T1')?.name).toBe('C')
    expect(server.applied).toHaveLength(2)
  })

  test('leaves the controller as any other sign-in does, whatever was under way', async () => {
    const app = await device.start()
    const { controller } = app
    const signOut = async () => {
      controller.logout(true, false)
      await pass(1000)
      // Lists may go on growing.
      const copy = (value: unknown) =>
        Array.isArray(value) || value instanceof Set || value instanceof Map ? [...value] : value
      const state = Object.entries(controller).filter(([name]) => name !== 'session')
      return state.map(([name, value]) => [name, copy(value)])
    }
    const afterQuietOne = await signOut()
    controller.service.setAuthToken('fresh', () => controller.showAppContent())
    await pass(5000)
    expect(getName(app)).toBe('A')
    app.modules.http.useHttp(() => ({ abort() {} }))
    rename(app, 'B')
    controller.reInit()
    controller.handleTooManyMissingMessages('')
    controller.logout()
    await pass(1000)
    expect(await signOut()).toEqual(afterQuietOne)
  })

  test('ends a message that waits for its entity', async () => {
    const app = await device.start()
    server.lists.tasks?.push({ _id: 'T2', version: 1, name: 'New' })
    const deliver = holdBack(app, '/v2/tasks/T2')
    server.change('TASK', 'T2', [{ op: 'UPDATE', path: '/name', value: 'B' }])
    await pass()
    server.requests = []
    app.controller.logout(true, false)
    await pass(1000)
    expect(app.events).toContain('loggedOut')
    deliver()
    await pass(1000)
    expect(server.requests).not.toContain('POST /v2/client')
    expect(await app.getStored('dbUpdateInProgress')).toBe(false)
  })

  test('is explained when the service has ended the sign-in', async () => {
    const app = await device.start()
    server.answers.set('GET /v2/status', { status: 401 })
    app.controller.service.api().status(() => {})
    await pass(2000)
    expect(app.controller.service.isAuthenticated()).toBe(false)
    expect(app.modules.alerts.alerts).toMatchObject([{ title: 'You’ve been logged out' }])
  })

  test('doesn’t follow from an attempt to sign in that was refused before the right one', async () => {
    const app = await device.start()
    app.controller.logout(true, false)
    await pass(1000)
    server.answers.set('POST /auth/login', { status: 401 })
    const { service } = app.brisko
    service?.auth().login({ email: 'ann@example.org', password: 'wrong' }, () => {})
    await pass()
    service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(5000)
    expect(service?.isAuthenticated()).toBe(true)
  })

  test('clears the tray of the user’s notifications, but not of the next user’s', async () => {
    const app = await device.start()
    const { push, pushDevice } = app.modules.push
    const notify = (id: string) => push.present({ id } as LocalNotification)
    notify('before')
    // The push service takes its time.
    pushDevice.token = null
    app.controller.logout(true, false)
    expect(pushDevice.tray).toEqual([])
    await pass(1000)
    app.controller.service.setAuthToken('fresh', () => notify('next'))
    await pass(10_000)
    expect(pushDevice.tray).toEqual([{ id: 'next' }])
    app.controller.logout(true, false)
    notify('late')
    await pass(10_000)
    expect(pushDevice.tray).toEqual([])
  })

  test('what somebody left unsent keeps no board waiting for the next user', async () => {
    server.lists.projects?.push({ _id: 'P1', version: 1, name: 'Plan' })
    const app = await device.start()
    const getBoard = () => app.entityManager.getCollection('PROJECT').get('P1')
    goOffline(app)
    app.entityManager.queueCustomMessage({
      messageType: 'ADD_PROJECT_MEMBERS',
      data: { projectId: 'P1' },
    })
    await pass()
    server.isDown = false
    app.controller.logout(true, false)
    await pass(1000)
    const user = { _id: 'U2', version: 1, fullname: 'Ben' }
    const body = { ...server.lists, user, users: [user], undismissedNotificationCount: 0 }
    server.answers.set('GET /v2/init', { status: 200, body })
    app.brisko.service?.setAuthToken('fresh', () => app.controller.showAppContent())
    await pass(1000)
    expect(countQueued(app)).toBeGreaterThan(0)
    expect(getBoard()?.membersLoading).toBe(false)
  })
})
