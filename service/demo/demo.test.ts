import type { EntityType } from '../../src/entities/EntityTypes'
import { TestClient as Device } from '../../src/entities/testing/TestClient'
import { i18n } from '../../src/i18n/i18n'
import { NotificationModel } from '../../src/models/notifications/NotificationModel'
import { TaskFeedItemModel } from '../../src/models/tasks/history/TaskFeedItemModel'
import { TaskFeedItemText } from '../../src/models/tasks/history/taskFeedTexts/TaskFeedItemText'
import { taskFields } from '../../src/models/tasks/taskAttributes'
import { Types as ItemTypes } from '../../src/models/whiteboards/whiteboardItemAttributes'
import { newcomerLogin } from '../demoLogin'
import { payloadKeys } from '../entities/catalogue'
import type { EntityRecord } from '../entities/records'
import { TestClient } from '../testing/TestClient'
import { testService } from '../testing/testService'
import { documentId } from './documents'
import { taskId } from './taskId'
import { springCatalogue } from './whiteboards/springCatalogue'

const service = testService()

type Body = Record<string, EntityRecord[]>

/** Everything that a user can open. */
async function loadAll(email?: string): Promise<Body> {
  const client = await TestClient.signIn(service.running, email)
  const { projects, papers } = await client.getInitialData()
  const list = (name: string, records: EntityRecord[]) =>
    records.map(({ _id }) => `${name}[]=${_id}`).join('&')
  const query = `${list('projectIds', projects)}&${list('paperIds', papers)}`
  return (await client.call('GET', `/api/v2/init?${query}`)).body
}

/** By entity type, the attributes that name other entities. */
const references: [EntityType, attribute: string, EntityType][] = [
  ['TASK', 'groupId', 'GROUP'],
  ['GROUP', 'parentId', 'GROUP'],
  ['DEPENDENCY', 'successorTaskId', 'TASK'],
  ['REMINDER', 'taskId', 'TASK'],
  ['DATE_REMINDER', 'entityId', 'TASK'],
  ['PAPER_ITEM', 'parentId', 'PAPER_ITEM'],
  ['PAPER_ITEM', 'sourceId', 'PAPER_ITEM'],
  ['PAPER_ITEM', 'targetId', 'PAPER_ITEM'],
  ['PAPER_ITEM', 'categoryMembers', 'PAPER_ITEM'],
  ['PROJECT_BOARD_ITEM', 'parentId', 'PROJECT_BOARD_ITEM'],
  ['DISCUSSION_MESSAGE', 'discussionId', 'DISCUSSION'],
]

test('the app takes every record of the demo team, and each finds what it names', async () => {
  const data = await loadAll()
  const device = new Device()
  await device.start()
  device.entityManager.loadEntities({ data })
  const types = Object.keys(payloadKeys).filter((type) => data[payloadKeys[type as EntityType]])
  for (const type of types as EntityType[]) {
    const ids = data[payloadKeys[type]]?.map(({ _id }) => _id)
    const held = device.entityManager.getCollection(type).models.map(({ id }) => id)
    expect([type, [...held].sort()]).toEqual([type, ids?.sort()])
  }
  for (const [type, attribute, target] of references) {
    const named = device.entityManager
      .getCollection(type)
      .models.flatMap(({ attributes }) => (attributes as Record<string, unknown>)[attribute] ?? [])
    expect(named.length).toBeGreaterThan(0)
    const targets = device.entityManager.getCollection(target)
    expect([type, attribute, named.filter((id) => !targets.get(id as string))]).toEqual([
      type,
      attribute,
      [],
    ])
  }
})

test('tasks show whatever a task can have', async () => {
  const { tasks = [] } = await loadAll()
  const isSame = (name: string) =>
    new Set(tasks.map((task) => JSON.stringify(task[name] ?? null))).size === 1
  const unseen = ['version', 'deleted', 'deletedBy', 'deletedAt', 'notes', 'position', 'dirty']
  const byUse = ['congratsSeen', 'userIdEditingTinymceNotes']
  // What else stands here is new, and needs a `TaskRow` that has it.
  expect(Object.keys(taskFields).filter(isSame).sort()).toEqual([...unseen, ...byUse].sort())
})

test('the demo user has a notification of every kind, and a sentence for each', async () => {
  const { notifications = [] } = await loadAll()
  const types = new Set(notifications.map(({ type }) => type))
  expect(Object.keys(NotificationModel.Types).filter((type) => !types.has(type))).toEqual([])
  for (const record of notifications) {
    const text = new NotificationModel(record as never).getText(i18n.t)
    expect(text).not.toMatch(/^$|undefined|null|\{\{/)
  }
})

test('histories hold every kind of entry, with all that its sentence names', async () => {
  const ellen = await TestClient.signIn(service.running)
  const board = documentId('autumn')
  const items: TaskFeedItemModel[] = []
  for (let more = true; more; ) {
    const lt = items.at(-1)?.id ?? ''
    const path = `/api/v2/task-feed-items?projectId=${board}&lt=${lt}`
    const { body } = await ellen.call('GET', path)
    items.push(...body.taskFeedItems.map((item: object) => new TaskFeedItemModel(item)))
    more = body.more
  }
  const chair = taskId('autumn', 'Sketch the reading chair')
  const shown = items.filter((item) => [chair, undefined].includes(item.get('taskId') ?? undefined))
  const types = new Set(shown.map((item) => item.get('type')))
  // The board that the chair came from tells of that one.
  types.add('UPDATE_PROJECT_ID_SOURCE')
  expect(Object.keys(TaskFeedItemModel.Types).filter((type) => !types.has(type as never))).toEqual(
    [],
  )
  for (const item of shown) {
    const { type, taskId: id, data } = item.attributes
    const sentence = TaskFeedItemText.getText({ type, taskId: id, data, t: i18n.t })
    const whole = /^(?!.*(undefined|null|\{\{|><\/(value|entity))).+\.$/
    if (item.isComment()) expect(item.getText(i18n.t)).toMatch(/./)
    else expect([type, sentence]).toEqual([type, expect.stringMatching(whole)])
  }
})

test('a whiteboard holds an item of every kind', () => {
  const types = new Set(springCatalogue.items.map(({ type }) => type))
  expect(Object.values(ItemTypes).filter((type) => !types.has(type))).toEqual([])
})

test('all pictures and files of the demo data open', async () => {
  const text = JSON.stringify(await loadAll())
  const urls = new Set(text.match(/http:\/\/localhost[^"\\]+/g))
  expect(urls.size).toBeGreaterThan(20)
  for (const url of urls) expect([url, (await fetch(url)).status]).toEqual([url, 200])
})

test('who has just signed up begins with nothing', async () => {
  const { projects = [], papers = [], ...data } = await loadAll(newcomerLogin.email)
  const own = [...projects, ...papers].filter(({ type }) => !String(type).startsWith('TOVRA'))
  expect(own).toMatchObject([{ type: 'INBOX' }])
  expect([data.discussions, data.notifications]).toEqual([[], []])
  const ownTasks = data.tasks?.filter(({ projectId }) => projectId === own[0]?._id)
  expect(ownTasks).toEqual([])
})
