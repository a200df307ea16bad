import { keepDraft, listDrafts } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { keepNotes, readNotes } from '../notes/keptNotes'
import { markNotesClosed, markNotesOpen } from '../notes/leftNotes'
import { readKeptUploads } from './keptUploads'
import { UploadClient } from './testing/UploadClient'
import type { UploadType } from './uploadTypes'

const grant = (name: string) => ({ permissions: { [name]: { value: 'YES' as const } } })

const content = () => ({
  USER: { me: {}, ann: {} },
  PROJECT: { board: grant('project') },
  TASK: { task: { projectId: 'board' } },
  PAPER: { map: grant('paper') },
  PAPER_ITEM: { branch: { type: 'node', paperId: 'map' } },
  PROJECT_BOARD: { wall: {} },
  PROJECT_BOARD_ITEM: { item: { type: 'attachment', projectBoardId: 'wall' } },
})

type Owner = ['TASK', 'task'] | ['PAPER_ITEM', 'branch'] | ['PROJECT_BOARD_ITEM', 'item']

function start(type: UploadType, [entityType, entityId]: Owner, given: object = content()) {
  const client = new UploadClient(given)
  setAnswer(client, {})
  return {
    client,
    add: async (...names: string[]) => {
      for (const name of names) {
        const file = { name, uri: `data:,${name}`, size: 200 }
        client.uploadManager.queueUpload({ type, entityType, entityId, file })
      }
      await client.settle()
    },
    getFiles: () => client.get(entityType, entityId).attributes.attachments.map(({ url }) => url),
  }
}

/** What the service has of the element. */
function setAnswer({ answers }: UploadClient, values: object): void {
  const item = { ...content().PROJECT_BOARD_ITEM.item, _id: 'item', version: 1, ...values }
  answers.set('item', { status: 200, body: { projectBoardItems: [item] } })
}

const WRITTEN = { html: '<p>Ask Ann first</p>', begun: '' }

const setItem = (client: UploadClient, values: object) =>
  client.get('PROJECT_BOARD_ITEM', 'item').set(values)

const readAlerts = () => alerts.map(({ message }) => message?.split('\n\n')[0])

test.each<[UploadType, Owner]>([
  ['ENTITY_ATTACHMENT', ['TASK', 'task']],
  ['ENTITY_ATTACHMENT', ['PAPER_ITEM', 'branch']],
  ['UPLOAD', ['PROJECT_BOARD_ITEM', 'item']],
])(
  'the next start attaches once what had arrived, and names the rest once: %s of %s',
  async (type, owner) => {
    const { client, add, getFiles } = start(type, owner)
    await add('a', 'b', 'c', 'd')
    await client.end('c')
    await client.end('a')
    await client.end('b', 0)
    expect(getFiles()).toEqual([])
    expect(JSON.stringify(readKeptUploads(client.entityManager))).not.toMatch(/data:|authorized/)

    await client.restart()
    expect([getFiles(), readAlerts()]).toEqual([['at:a', 'at:c'], ['b\nd']])
    expect(client.takeSent()).toHaveLength(1)
    // Its end may come before the service has heard of the change.
    await client.restart()
    expect([getFiles(), readAlerts(), client.takeSent()]).toEqual([['at:a', 'at:c'], [], []])
    expect(listDrafts('me')).toEqual([])
  },
)

test('an element of a whiteboard stays while its owner is asked, and goes with the last file', async () => {
  const { client, add, getFiles } = start('UPLOAD', ['PROJECT_BOARD_ITEM', 'item'])
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  await add('a')
  await client.end('a', 0)
  await client.load()
  expect([item.get('deleted'), alerts.length]).toEqual([false, 1])
  pressAlertButton('RETRY')
  await client.settle()
  await client.end('a')
  expect(getFiles()).toEqual(['at:a'])

  const other = start('UPLOAD', ['PROJECT_BOARD_ITEM', 'item'])
  await other.add('b')
  const emptyItem = other.client.get('PROJECT_BOARD_ITEM', 'item')
  await other.client.restart()
  expect([emptyItem.get('deleted'), readAlerts()]).toEqual([true, ['b']])
})

test.each<[string, (client: UploadClient) => void]>([
  ['notes', (client) => setItem(client, { tinymceNotes: '<p>Ask Ann first</p>' })],
  ['a comment', (client) => setItem(client, { comments: [{ _id: 'c', text: 'Which one?' }] })],
  ['half-written notes', ({ entityManager }) => keepNotes(entityManager, 'item', WRITTEN)],
  ['a half-written comment', () => keepDraft('me', 'item', { text: 'Which one' })],
])('an element of a whiteboard outlives its lost file when it has %s', async (_, write) => {
  const { client, add } = start('UPLOAD', ['PROJECT_BOARD_ITEM', 'item'])
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  await add('a')
  write(client)
  await client.restart()
  expect([item.get('deleted'), readAlerts()]).toEqual([false, ['a']])
})

test('an element that is older here than its files stays, and nobody hears of a loss', async () => {
  const { client, add, getFiles } = start('UPLOAD', ['PROJECT_BOARD_ITEM', 'item'])
  await add('a')
  const [{ uploadId } = { uploadId: '' }] = readKeptUploads(client.entityManager)
  client.answers.delete('item')
  await client.restart()
  expect([client.get('PROJECT_BOARD_ITEM', 'item').get('deleted'), readAlerts()]).toEqual([
    false,
    [],
  ])

  setAnswer(client, { version: 2, attachments: [{ _id: uploadId, url: 'at:a' }] })
  await client.restart()
  expect([getFiles(), readAlerts(), listDrafts('me')]).toEqual([['at:a'], [], []])
})

test.each([true, false])(
  'an element that seems unsent waits for the service to say whether its file is there: %s',
  async (isThere) => {
    const { client, add } = start('UPLOAD', ['PROJECT_BOARD_ITEM', 'item'])
    client.entityManager.getCollection('PROJECT_BOARD_ITEM').remove('item')
    const attributes = { _id: 'item', ...content().PROJECT_BOARD_ITEM.item }
    const item = client.entityManager.addEntity({ entityType: 'PROJECT_BOARD_ITEM', attributes })
    await add('a')
    const [{ uploadId } = { uploadId: '' }] = readKeptUploads(client.entityManager)
    client.answers.delete('item')
    await client.restart()
    expect([item.get('deleted'), readAlerts()]).toEqual([false, []])

    if (isThere) setAnswer(client, { version: 2, attachments: [{ _id: uploadId, url: 'at:a' }] })
    else client.answers.set('item', { status: 404, body: { error: { code: 'NOT_FOUND' } } })
    EventBus.trigger('app:network', 'online')
    await client.settle()
    expect([item.get('deleted'), readAlerts()]).toEqual(isThere ? [false, []] : [true, ['a']])
    expect(listDrafts('me')).toEqual([])
  },
)

test('a text keeps the files that had arrived; of the others, and of covers, the next start tells', async () => {
  const { client, add, getFiles } = start('COMMENT_ATTACHMENT', ['TASK', 'task'])
  await add('a', 'b')
  const file = { uri: 'c', size: 200 }
  client.uploadManager.queueCoverImageUpload({ entityType: 'TASK', entityId: 'task', file })
  await client.settle()
  await client.end('a')
  await client.restart()
  expect([getFiles(), readAlerts()]).toEqual([[], ['b\nCover Image']])
  expect(readKeptUploads(client.entityManager)).toMatchObject([{ filename: 'a', url: 'at:a' }])
})

test('a task that the device doesn’t hold yet is asked for; nobody else gets its files', async () => {
  const { client, add, getFiles } = start('ENTITY_ATTACHMENT', ['TASK', 'task'])
  await add('a', 'b')
  await client.end('a')
  const tasks = client.entityManager.getCollection('TASK')
  const { attributes } = client.task
  tasks.remove(client.task)
  client.entityManager.user = client.get('USER', 'ann')
  await client.restart()
  expect([client.requests, readAlerts()]).toEqual([[], []])

  client.entityManager.user = client.get('USER', 'me')
  await client.restart()
  expect([client.requests, readAlerts()]).toEqual([['task'], []])
  client.answers.set('task', { status: 200, body: { tasks: [attributes] } })
  await client.restart()
  expect([getFiles(), readAlerts()]).toEqual([['at:a'], ['b']])
})

test('of several tasks that come one after the other, each is asked for once', async () => {
  const ids = ['a', 'b', 'c', 'd']
  const client = new UploadClient({
    ...content(),
    TASK: Object.fromEntries(ids.map((id) => [id, { projectId: 'board' }])),
  })
  const tasks = ids.map((id) => client.get('TASK', id))
  for (const { id: entityId } of tasks) {
    const file = { name: entityId, size: 200 }
    client.uploadManager.queueEntityAttachmentUpload({ entityType: 'TASK', entityId, file })
  }
  const collection = client.entityManager.getCollection('TASK')
  for (const task of tasks) collection.remove(task)
  await client.restart()
  for (const task of tasks) {
    collection.add(task)
    await client.settle()
  }
  expect([client.requests, readAlerts()]).toEqual([ids, ids])
})

test('files that may no longer be added are named; a task that comes back gets those on their way', async () => {
  const { client, add, getFiles } = start('ENTITY_ATTACHMENT', ['TASK', 'task'])
  await add('a', 'b')
  await client.end('a')
  client.get('PROJECT', 'board').set('permissions', {})
  await client.restart()
  expect([getFiles(), readAlerts().sort()]).toEqual([[], ['a', 'b']])

  client.get('PROJECT', 'board').set('permissions', grant('project').permissions)
  await add('c')
  const { task } = client
  client.entityManager.getCollection('TASK').remove(task)
  await client.end('c')
  client.entityManager.getCollection('TASK').add(task)
  await client.settle()
  expect(getFiles()).toEqual(['at:c'])
})

test('a picture that was on its way into notes is named once, but not while they are open', async () => {
  const { client } = start('UPLOAD', ['TASK', 'task'])
  markNotesOpen({ entityType: 'TASK', entityId: 'task' })
  keepNotes(client.entityManager, 'task', { html: 'half', begun: '', sending: ['hall.png', ''] })
  await client.restart()
  expect(readAlerts()).toEqual([])
  markNotesClosed('task', true)
  await client.restart()
  expect(readAlerts()).toEqual(['hall.png\nImage'])
  expect(readNotes(client.entityManager, 'task')).toEqual({ html: 'half', begun: '' })
  await client.restart()
  expect(readAlerts()).toEqual([])
})
