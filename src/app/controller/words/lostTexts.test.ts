import type { BaseModel } from '../../../entities/BaseModel'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { removeSubtask, renameSubtask } from '../../../models/tasks/checklist'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { pass, type TestApp, TestDevice } from '../../testing/TestDevice'
import { TestServer } from '../../testing/TestServer'

/** What isn't a task has never been there. */
const OTHER_PATHS = [
  'paper-items',
  'project-board-items',
  'papers',
  'discussions',
  'discussion-messages',
  'projects',
  'project-boards',
]

let server: TestServer
let device: TestDevice
let drafts: typeof import('../../../basics/disk/drafts')
let leftTexts: typeof import('../../../models/words/leftTexts')

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockReturnValue()
  server = new TestServer()
  for (const _id of ['T1', 'T2', 'T3', 'T4']) {
    server.lists.tasks?.push({ _id, version: 1, name: 'A', createdAt: '2024-01-01' })
  }
  for (const id of ['T1', 'T3']) for (const path of OTHER_PATHS) answerGone(path, id)
  device = new TestDevice(server, () => {
    drafts = require('../../../basics/disk/drafts')
    leftTexts = require('../../../models/words/leftTexts')
  })
  device.signIn()
})

afterEach(() => jest.clearAllTimers())

const answerGone = (path: string, id: string) =>
  server.answers.set(`GET /v2/${path}/${id}`, { status: 404 })

async function write(): Promise<TestApp> {
  const app = await device.start()
  drafts.keepDraft('U1', 'T1', { text: 'half a comment' })
  drafts.keepDraft('U1', 'answer:T1:C1', { text: 'an answer' })
  drafts.keepDraft('U1', 'notes:T2', { html: 'notes' })
  drafts.keepDraft('U1', 'task:U1:ADD_TASK_TO_ZONE', { text: 'a new task for their own list' })
  await pass()
  return app
}

const deletion = [{ op: 'UPDATE', path: '/deleted', value: true } as const]

const renaming = [{ op: 'UPDATE', path: '/name', value: 'Oak' } as const]

const deleteTask = (id = 'T1') => server.change('TASK', id, deletion)

function deleteOwnTask({ entityManager }: TestApp): void {
  const entity = entityManager.getCollection('TASK').get('T1')
  if (entity) entityManager.updateEntity({ entity, patches: deletion })
}

/** The load of all data doesn't bring it any more. */
function takeTask(): void {
  server.lists.tasks = server.lists.tasks?.filter(({ _id }) => _id !== 'T1') ?? []
  server.endChannels()
}

const BOTH = ['half a comment\n\nan answer']

test.each<[string, string[], () => Promise<TestApp>]>([
  [
    'deleted while they look at something else',
    BOTH,
    async () => {
      const app = await write()
      deleteTask()
      await pass(60_000)
      deleteTask('T3')
      return app
    },
  ],
  [
    'deleted while the app is closed',
    BOTH,
    async () => {
      await write()
      deleteTask()
      return device.start()
    },
  ],
  [
    'missing after a load of all data, at first without a network',
    BOTH,
    async () => {
      await write()
      takeTask()
      const app = await device.start()
      server.isDown = true
      await pass(10_000)
      expect(app.modules.alerts.alerts).toEqual([])
      server.isDown = false
      return app
    },
  ],
  [
    'deleted, and where they are writing again when the service says so',
    [],
    async () => {
      const app = await write()
      const { send } = server
      jest.spyOn(server, 'send').mockImplementation((request, onEnd) => {
        if (request.url.includes('/T1')) ['T1', 'answer:T1:C1'].forEach(leftTexts.holdOpen)
        return send(request, onEnd)
      })
      deleteTask()
      return app
    },
  ],
  [
    'deleted by themself, who know what goes',
    [],
    async () => {
      const app = await write()
      deleteOwnTask(app)
      return app
    },
  ],
  [
    'deleted by themself without a network, before the app is closed',
    [],
    async () => {
      const app = await write()
      server.isDown = true
      deleteOwnTask(app)
      await pass(10_000)
      const next = await device.start()
      server.isDown = false
      await pass(60_000)
      deleteTask('T3')
      return next
    },
  ],
  [
    'only not on this device',
    [],
    async () => {
      await write()
      takeTask()
      server.answers.set('GET /v2/tasks/T1', { status: 200, body: { tasks: [{ _id: 'T1' }] } })
      return device.start()
    },
  ],
  [
    'on a branch that waits for being pasted',
    [],
    async () => {
      await write()
      drafts.keepDraft('U1', 'cut:map', { branches: [[{ _id: 'B1' }, { _id: 'T1' }]] })
      await pass()
      takeTask()
      return device.start()
    },
  ],
])('what somebody has typed on a task can be copied once it has gone: %s', async (...given) => {
  const [, expected, run] = given
  const app = await run()
  await pass(60_000)
  const { alerts, pressAlertButton } = app.modules.alerts
  expect(alerts.map(({ message }) => message)).toEqual(expected)
  if (expected.length === 0) return
  pressAlertButton('Copy text')
  await pass()
  expect(drafts.listDrafts('U1')).toEqual(['notes:T2', 'task:U1:ADD_TASK_TO_ZONE'])
})

test('what somebody was writing to a person who deletes their account can be copied', async () => {
  server.lists.users?.push({ _id: 'U2', version: 1, fullname: 'Ben' })
  const members = [{ userId: 'U1' }, { userId: 'U2' }]
  server.lists.discussions = [{ _id: 'D1', version: 1, type: 'ONE_TO_ONE', members }]
  const app = await device.start()
  drafts.keepDraft('U1', 'D1', { text: 'half a message' })
  deleteTask()
  await pass(10_000)
  const { alerts } = app.modules.alerts
  expect(alerts).toEqual([])
  server.change('USER', 'U2', deletion)
  await pass(10_000)
  expect(alerts.map(({ message }) => message)).toEqual(['half a message'])
})

test.each([
  ['lets the user wait', 0],
  ['has answered and the text is being offered', 1],
])('the service isn’t asked again about a place while it %s', async (_, offers) => {
  const app = await write()
  const { send } = server
  let asked = 0
  jest.spyOn(server, 'send').mockImplementation((request, onEnd) => {
    const isAsking = request.url.includes('/tasks/T1')
    if (isAsking) asked += 1
    return isAsking && offers === 0 ? { abort() {} } : send(request, onEnd)
  })
  for (const id of ['T1', 'T3', 'T4']) {
    deleteTask(id)
    await pass(5000)
  }
  expect([asked, app.modules.alerts.alerts.length]).toEqual([1, offers])
})

test('a place of which the service says nothing keeps no other one waiting', async () => {
  const app = await write()
  drafts.keepDraft('U1', 'T3', { text: 'behind it' })
  await pass()
  const { send } = server
  jest
    .spyOn(server, 'send')
    .mockImplementation((request, onEnd) =>
      request.url.includes('/tasks/T1')
        ? { abort: () => onEnd({ status: 0, text: '' }) }
        : send(request, onEnd),
    )
  for (const id of ['T1', 'T3']) deleteTask(id)
  await pass(120_000)
  expect(app.modules.alerts.alerts.map(({ message }) => message)).toEqual(['behind it'])
})

test('what the service refuses can be copied, also when the app ends before that is stored', async () => {
  const { entityManager } = await device.start()
  server.isDown = true
  const entity = entityManager.getCollection('TASK').get('T2')
  if (entity) entityManager.updateEntity({ entity, patches: renaming })
  await pass(1000)
  server.answers.set('POST /v2/sync', { status: 400 })
  server.isDown = false
  const { disk } = device
  const append = disk.appendText.bind(disk)
  disk.appendText = async (path, text) => {
    if (path.includes('STORE')) await new Promise(() => {})
    await append(path, text)
  }
  await pass(5000)
  const { alerts } = (await device.start()).modules.alerts
  await pass(10_000)
  expect(alerts.map(({ message }) => message)).toEqual(['Oak'])
})

test('addresses that the service refuses together with all else can be copied', async () => {
  const { entityManager, modules } = await device.start()
  server.answers.set('POST /v2/sync', { status: 400 })
  const data = { emails: ['ann@x.io'] }
  entityManager.queueCustomMessage({ messageType: 'ADD_CONTACTS', data })
  await pass(5000)
  expect(modules.alerts.alerts.map(({ message }) => message)).toEqual(['ann@x.io'])
})

test.each([
  ['says nothing of another text', '/tasks/T1', 503],
  ['lets the load wait that follows', '/init', null],
])('what the service refuses can be copied soon, also while it %s', async (_, path, status) => {
  const { entityManager, modules } = await write()
  const { send } = server
  jest.spyOn(server, 'send').mockImplementation((request, onEnd) => {
    if (!request.url.includes(path)) return send(request, onEnd)
    if (status) setImmediate(() => onEnd({ status, text: '' }))
    return { abort() {} }
  })
  if (status) deleteTask()
  await pass(5000)
  server.answers.set('POST /v2/sync', { status: 400 })
  const entity = entityManager.getCollection('TASK').get('T2')
  if (entity) entityManager.updateEntity({ entity, patches: renaming })
  await pass(1000)
  server.answers.delete('POST /v2/sync')
  await pass(12_000)
  expect(modules.alerts.alerts.map(({ message }) => message)).toEqual(['Oak'])
})

test.each([
  ['is refused, too', false, 'Oak\n\nPine'],
  ['arrives while all data are loaded', true, 'Oak'],
])('what the service refuses can be copied, also when the next text there %s', async (...given) => {
  const [, isTaken, expected] = given
  const { controller, entityManager, modules } = await device.start()
  const rename = async (value: string) => {
    const entity = entityManager.getCollection('TASK').get('T2')
    const patches = [{ op: 'UPDATE', path: '/name', value } as const]
    if (entity) entityManager.updateEntity({ entity, patches })
    await pass(1200)
  }
  server.answers.set('POST /v2/sync', { status: 400 })
  await rename('Oak')
  if (isTaken) server.answers.delete('POST /v2/sync')
  server.isTelling = !isTaken
  await rename('Pine')
  controller.reInit()
  await pass(60_000)
  expect(modules.alerts.alerts.map(({ message }) => message)).toEqual([expected])
})

test.each([
  ['Oak', []],
  ['Oak\nElm', ['Oak\nElm']],
])('of a text that the service refuses, only new words are missed: %j', async (value, expected) => {
  const { entityManager, modules } = await device.start()
  server.answers.set('POST /v2/sync', { status: 400 })
  const entity = entityManager.getCollection('TASK').get('T2')
  const patches = [{ op: 'UPDATE', path: '/notes', value } as const]
  const begun = { text: 'Oak\nPine', version: 1 }
  if (entity) entityManager.updateEntity({ entity, patches, begun })
  await pass(60_000)
  expect(modules.alerts.alerts.map(({ message }) => message)).toEqual(expected)
})

test.each([
  ['somebody has deleted meanwhile', false, false, ['Oak legs']],
  ['somebody has deleted meanwhile, as a load tells first', false, true, ['Oak legs']],
  ['they have deleted themself', true, false, []],
  ['they have deleted themself, as a load tells first', true, true, []],
])(
  'a new name can be copied where it is that of a checklist item that %s',
  async (_, isOwn, isLoaded, expected) => {
    const task = server.find('TASK', 'T2')
    if (task) task.subtasks = [{ _id: 'S1', name: 'Legs' }]
    const { controller, entityManager, modules } = await device.start()
    server.isDown = true
    const entity = entityManager.getCollection('TASK').get('T2') as TaskModel
    renameSubtask(entity, 'S1', 'Oak legs', entityManager)
    if (isOwn) removeSubtask(entity, 'S1', entityManager)
    const removal = new PatchBuilder<TaskAttributes>().removeByObject('subtasks', { _id: 'S1' })
    if (!isOwn) server.change('TASK', 'T2', removal.getPatches())
    await pass(5000)
    server.isDown = false
    if (isLoaded) {
      server.isTelling = false
      controller.reInit()
      await pass(30_000)
      // What the load has overtaken comes only now.
      server.isTelling = true
      server.change('TASK', 'T3', renaming)
    }
    await pass(120_000)
    expect(modules.alerts.alerts.map(({ message }) => message)).toEqual(expected)
  },
)

test.each([
  ['sets a reminder for a task that somebody else deletes', false, false, ['Bring the oak']],
  ['sets a reminder for a task that they delete themself', false, true, []],
  ['changes a reminder of a task that somebody else deletes', true, false, ['Bring the oak']],
])('whoever %s meanwhile may copy its notes', async (_, isHeld, isOwn, expected) => {
  const app = await device.start()
  const { entityManager, modules } = app
  const addReminder = (notes: string) => {
    const attributes = { _id: 'R1', taskId: 'T1', userId: 'U1', notes }
    return entityManager.addEntity({ entityType: 'REMINDER', attributes }) as BaseModel
  }
  const held = isHeld && addReminder('Bring wood')
  await pass(5000)
  server.isDown = true
  const patches = [{ op: 'UPDATE', path: '/notes', value: 'Bring the oak' } as const]
  if (held) entityManager.updateEntity({ entity: held, patches })
  else addReminder('Bring the oak')
  if (isOwn) deleteOwnTask(app)
  else deleteTask()
  await pass(5000)
  server.isDown = false
  await pass(120_000)
  expect(modules.alerts.alerts.map(({ message }) => message)).toEqual(expected)
})

test.each([
  ['a half-typed text', 'answer:T1:C1', { text: 'an answer' }, 1],
  ['a new task for a list of their own', 'task:U1:ADD_TASK_TO_ZONE', { text: 'Oak' }, 1],
  ['a file on its way, of which they have been asked', 'upload:T1:F1', { file: {} }, 0],
])('whoever signs out with %s hears of it once', async (_, place, draft, questions) => {
  const app = await device.start()
  drafts.keepDraft('U1', place, draft)
  app.controller.logout()
  expect(app.modules.alerts.alerts).toHaveLength(questions)
})

test('whoever discards unsent changes is asked about half-typed texts as well', async () => {
  const { controller, entityManager, modules } = await device.start()
  server.isDown = true
  const entity = entityManager.getCollection('TASK').get('T2')
  if (entity) entityManager.updateEntity({ entity, patches: renaming })
  drafts.keepDraft('U1', 'answer:T1:C1', { text: 'an answer' })
  controller.logout()
  modules.alerts.pressAlertButton('Discard Changes')
  expect(modules.alerts.alerts.at(-1)).toMatchObject({ message: 'an answer' })
  expect(entityManager.user?.id).toBe('U1')
})
