import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import type { EntityType } from '../../entities/EntityTypes'
import { TestClient } from '../../entities/testing/TestClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { type TransferEvents, useFileTransfer } from '../../platform/fileTransfer/index.node'
import type { UploadListenerPayload } from './types'
import { UploadManager } from './UploadManager'
import type { UploadType } from './uploadTypes'

const LOCATIONS: Record<string, unknown> = {
  huge: { error: { code: 'FILESIZE_TOO_LARGE', uploadByteLimit: 21 } },
  nowhere: { url: 'https://files/nowhere' },
}

let client: TestClient
let manager: UploadManager
let transfers: Map<string, TransferEvents>
let events: string[]
/** Upload ids by file name. */
let ids: Record<string, string>

/** Answers with the address "put:NAME", whose transfer the test then drives by hand. */
function getUploadLocation({ filename }: { filename: string }, done: Done) {
  const body = LOCATIONS[filename] ?? { authorizedUrl: `put:${filename}`, url: `at:${filename}` }
  setImmediate(() => done({ status: filename === 'huge' ? 400 : 200, body }))
  // Like the real client, an aborted call answers at once.
  return { abort: () => done({ status: 0, body: null }) }
}

function load(type: EntityType, _id: string, attributes: object): void {
  const collection = client.entityManager.getCollection(type)
  collection.add(collection.build({ _id, ...attributes }))
}

const describeEvent = (name: string, { uploads, failedUploads }: UploadListenerPayload): string =>
  [
    name,
    ...uploads.map(({ filename, _details }) => `${filename} ${_details.status}`),
    ...(failedUploads ?? []).map(({ filename }) => `failed: ${filename}`),
  ].join(', ')

function listen(type: UploadType, entityId: string): void {
  for (const name of ['PROGRESS', 'BATCH_DONE'] as const) {
    manager.addListener(type, entityId, name, (payload) => {
      events.push(describeEvent(name, payload))
    })
  }
  events = []
}

const queue = (type: UploadType, entityId: string, names: string[], entityType = 'TASK') => {
  for (const name of names) {
    manager.queueUpload({ type, entityId, entityType, file: { name, uri: name, size: 200 } })
    ids[name] = manager.getLinkedUploadIds({ type, entityId }).at(-1) ?? ''
  }
}

const settle = async () => {
  for (let turn = 0; turn < 4; turn += 1) await new Promise((resolve) => setImmediate(resolve))
}

const end = async (name: string, status = 200) => {
  transfers.get(name)?.onEnd(status)
  await settle()
}

const getNames = (list: unknown): string[] =>
  (list as { filename: string }[]).map(({ filename }) => filename)

beforeEach(async () => {
  jest.spyOn(console, 'log').mockReturnValue()
  client = new TestClient()
  await client.start()
  load('USER', 'me', {})
  load('PROJECT', 'board', { permissions: { project: { value: 'YES' } } })
  load('TASK', 'task', { projectId: 'board' })
  client.entityManager.user = client.entityManager.getCollection('USER').get('me') ?? null
  client.entityManager.getAPI = () => ({ getUploadLocation }) as unknown as Api
  manager = new UploadManager({ entityManager: client.entityManager })
  transfers = new Map()
  events = []
  ids = {}
  useFileTransfer(({ url }, transferEvents) => {
    const name = url.slice('put:'.length)
    transfers.set(name, transferEvents)
    return { abort: () => transfers.delete(name) }
  })
})

afterEach(async () => {
  useFileTransfer()
  await client.written()
})

test('a file is seen from the moment it is queued, however slow the service is', () => {
  listen('COMMENT_ATTACHMENT', 'task')
  queue('COMMENT_ATTACHMENT', 'task', ['a', 'b'])
  expect(events).toEqual(['PROGRESS, a UPLOADING', 'PROGRESS, a UPLOADING, b UPLOADING'])
})

test('three files go at a time, the others wait for their turn', async () => {
  queue('UPLOAD', 'task', ['a', 'b', 'c', 'd', 'e'])
  await settle()
  expect([...transfers.keys()]).toEqual(['a', 'b', 'c'])
  expect([manager.uploadsInProgress, manager.uploadQueue.length]).toEqual([3, 2])
  await end('b')
  expect([...transfers.keys()]).toEqual(['a', 'b', 'c', 'd'])
  await end('a', 0)
  for (const name of ['c', 'd', 'e']) {
    expect(manager.canExitSafely).toBe(false)
    await end(name)
  }
  expect([manager.canExitSafely, manager.uploadsInProgress]).toEqual([true, 0])
})

test('listeners follow the progress and hear once that the batch is done', async () => {
  queue('UPLOAD', 'task', ['a', 'b'])
  listen('UPLOAD', 'task')
  await settle()
  expect(events).toEqual([
    'PROGRESS, a UPLOADING, b UPLOADING',
    'PROGRESS, a UPLOADING, b UPLOADING',
  ])
  transfers.get('a')?.onProgress(199, 200)
  expect(manager.getAttachmentDetailsByUploadId(ids.a ?? '')).toMatchObject({
    addedBy: 'me',
    url: 'at:a',
    filesize: 200,
    _details: { percentComplete: 99, loadedSize: '199B', totalSize: '200B' },
  })
  events = []
  transfers.get('a')?.onEnd(403)
  transfers.get('b')?.onEnd(200)
  await settle()
  expect(events).toEqual([
    'PROGRESS, a DONE, b UPLOADING',
    'PROGRESS, a FAILED, b UPLOADING',
    'PROGRESS, a FAILED, b DONE',
    'BATCH_DONE, a FAILED, b DONE, failed: a',
  ])
})

test.each([
  ['huge', 'FILESIZE_TOO_LARGE', 21],
  ['nowhere', 'FAILED', undefined],
])('without an address for "%s" the file fails', async (name, status, uploadByteLimit) => {
  queue('UPLOAD', 'task', [name])
  await settle()
  expect(manager.getUpload(ids[name] ?? '')).toMatchObject({ status, progress: 0, uploadByteLimit })
  expect(manager.canExitSafely).toBe(true)
})

test('a cancelled file leaves its batch, and its place to the next', async () => {
  queue('UPLOAD', 'task', ['a'])
  queue('UPLOAD', 'other', ['b', 'c', 'd'])
  listen('UPLOAD', 'task')
  manager.cancelUpload(ids.a ?? '') // its address is still being asked for
  await settle()
  expect(events).toEqual(['PROGRESS', 'BATCH_DONE'])
  expect([...transfers.keys()]).toEqual(['b', 'c', 'd'])

  manager.cancelUpload(ids.c ?? '')
  expect([[...transfers.keys()], manager.uploadsInProgress]).toEqual([['b', 'd'], 2])
})

test.each([['abc'], ['acb'], ['cba']])(
  'one change attaches what came, in any order: %s',
  async (order) => {
    queue('ENTITY_ATTACHMENT', 'task', ['a', 'b', 'c'])
    listen('ENTITY_ATTACHMENT', 'task')
    await settle()
    for (const name of order) await end(name, name === 'b' ? 500 : 200)
    expect(events.at(-1)).toBe('BATCH_DONE, a DONE, b FAILED, c DONE, failed: b')
    const comment = { text: '', attachments: [{ attachmentId: ids.a }, { attachmentId: ids.c }] }
    const paths = ['/attachments/_p0', '/attachments/_p0', '/comments/_p0']
    expect(client.messages).toMatchObject([{ data: { patches: paths.map((path) => ({ path })) } }])
    expect(client.entityManager.getCollection('TASK').get('task')?.attributes).toMatchObject({
      attachments: [{ _id: ids.a }, { _id: ids.c }],
      comments: [comment],
    })
    expect(manager.getLinkedUploads({ type: 'ENTITY_ATTACHMENT', entityId: 'task' })).toEqual([])
  },
)

test('cancelling the last file that is on its way attaches those that are there', async () => {
  queue('ENTITY_ATTACHMENT', 'task', ['a', 'b', 'c'])
  listen('ENTITY_ATTACHMENT', 'task')
  await settle()
  await end('a')
  events = []
  manager.cancelUpload(ids.b ?? '')
  manager.cancelUpload(ids.c ?? '')
  expect(events).toEqual(['PROGRESS, a DONE, c UPLOADING', 'PROGRESS, a DONE'])
  await settle()
  expect(events.slice(2)).toEqual(['BATCH_DONE, a DONE'])
  expect(
    getNames(client.entityManager.getCollection('TASK').get('task')?.get('attachments')),
  ).toEqual(['a'])
  expect(client.messages).toHaveLength(1)
})

test('clearing a batch tells nobody and lets the next batch start', async () => {
  queue('COMMENT_ATTACHMENT', 'task', ['a', 'b', 'c', 'd'])
  queue('UPLOAD', 'other', ['e', 'f'])
  listen('COMMENT_ATTACHMENT', 'task')
  await settle()
  events = []
  manager.clearUploadBatch('COMMENT_ATTACHMENT', 'task', 'TASK')
  await settle()
  expect([...transfers.keys()]).toEqual(['e', 'f'])
  manager.clearUploadBatch('UPLOAD', 'other', 'TASK')
  expect([events, manager.canExitSafely]).toEqual([[], true])
})

test('a failed file can be queued again while the end of its batch is told', async () => {
  queue('ENTITY_ATTACHMENT', 'task', ['a'])
  const remove = manager.addListener('ENTITY_ATTACHMENT', 'task', 'BATCH_DONE', (payload) => {
    remove()
    for (const record of payload.failedUploads ?? []) manager.retryUpload(record)
  })
  await settle()
  await end('a', 0)
  expect(client.messages).toEqual([])
  await end('a')
  expect(
    getNames(client.entityManager.getCollection('TASK').get('task')?.get('attachments')),
  ).toEqual(['a'])
})

test('who has left the task is told which of its files failed, and sends them again', async () => {
  queue('ENTITY_ATTACHMENT', 'task', ['a', 'b'])
  listen('ENTITY_ATTACHMENT', 'task')
  manager.removeListener('ENTITY_ATTACHMENT', 'task', 'BATCH_DONE')
  await settle()
  await end('a')
  await end('b', 0)
  expect(alerts).toMatchObject([{ title: 'Upload failed', message: expect.stringMatching(/^b\n/) }])
  pressAlertButton('RETRY')
  await settle()
  await end('b')
  const files = getNames(client.entityManager.getCollection('TASK').get('task')?.get('attachments'))
  expect([files, alerts]).toEqual([['a', 'b'], []])
})

test('a cover image takes the place of the sticker and keeps the text hidden', async () => {
  load('PAPER', 'map', { permissions: { paper: { value: 'YES' } } })
  load('PAPER_ITEM', 'branch', {
    type: 'node',
    paperId: 'map',
    sticker: 'star',
    coverImage: { hideText: true },
  })
  queue('COVER_IMAGE', 'branch', ['a'], 'PAPER_ITEM')
  queue('COVER_IMAGE', 'task', ['b'])
  queue('COVER_IMAGE', 'gone', ['c'])
  listen('COVER_IMAGE', 'gone')
  await settle()
  for (const name of ['a', 'b', 'c']) await end(name)
  expect(events.at(-1)).toBe('BATCH_DONE, c DONE')
  const { entityManager } = client
  expect(entityManager.getCollection('PAPER').get('map')?.get('lastUpdatedBy')).toBe('me')
  expect(entityManager.getCollection('PAPER_ITEM').get('branch')?.attributes).toMatchObject({
    sticker: null,
    coverImage: { largeUrl: 'at:a', smallUrl: null, hideText: true },
  })
  expect(entityManager.getCollection('TASK').get('task')?.get('coverImage')).toEqual({
    largeUrl: 'at:b',
    smallUrl: null,
    hideTaskName: false,
  })
})

test('the last cover that was chosen counts; when it fails, one answer sends it once more', async () => {
  listen('COVER_IMAGE', 'task')
  listen('COVER_IMAGE', 'task')
  queue('COVER_IMAGE', 'task', ['a'])
  await settle()
  queue('COVER_IMAGE', 'task', ['b'])
  await settle()
  expect([...transfers.keys()]).toEqual(['b'])
  await end('b', 0)
  const [alert, ...others] = alerts
  expect(others).toEqual([])
  pressAlertButton('RETRY')
  await settle()
  await end('b')
  const getCover = () => client.entityManager.getCollection('TASK').get('task')?.get('coverImage')
  expect(getCover()).toMatchObject({ largeUrl: 'at:b' })

  // An alert that is still open somewhere brings back no older choice.
  queue('COVER_IMAGE', 'task', ['c'])
  alert?.buttons?.at(-1)?.onPress?.()
  await settle()
  await end('c')
  expect([getCover(), manager.canExitSafely]).toMatchObject([{ largeUrl: 'at:c' }, true])
})

test.each([
  ['COVER_IMAGE', 'Cover Image'],
  ['ENTITY_ATTACHMENT', 'a'],
] as const)(
  'a file that may no longer be added once it has arrived is given up, and the user told: %s',
  async (type, name) => {
    queue(type, 'task', ['a'])
    listen(type, 'task')
    await settle()
    client.entityManager.getCollection('PROJECT').get('board')?.set('permissions', {})
    await end('a')
    expect(events.at(-1)).toBe('BATCH_DONE, a DONE')
    expect([client.messages, manager.getLinkedUploads({ type, entityId: 'task' })]).toEqual([
      [],
      [],
    ])
    const { title, message } = alerts.pop() ?? {}
    expect([title, message?.split('\n')[0]]).toEqual(['Upload failed', name])
  },
)

test('after the end of the queue nothing starts and nobody hears of it', async () => {
  queue('UPLOAD', 'task', ['a', 'b', 'c', 'd'])
  listen('UPLOAD', 'task')
  await settle()
  transfers.get('a')?.onEnd(200)
  events = []
  manager.destroy()
  queue('UPLOAD', 'task', ['e'])
  await settle()
  expect([events, [...transfers.keys()]]).toEqual([[], []])
})

test('options that are missing or too many are refused', () => {
  const file = { size: 1 }
  const options = { entityId: 'task', entityType: 'TASK', file, type: 'UPLOAD' as const }
  const queueing = (more: object) => () => manager.queueUpload({ ...options, ...more })
  expect(queueing({ entityId: 7 })).toThrow('Option entityId is required (string)')
  expect(queueing({ file: undefined, type: 'X' })).toThrow('Option file is required (file)')
  expect(queueing({ type: 'X' })).toThrow(/\(one of COMMENT_ATTACHMENT, .*, UPLOAD\)$/)
  expect(() => manager.getLinkedUploadIds({ uploadId: 'a', type: 'UPLOAD' })).toThrow(
    /^getLinkedUploadIds: Options entityId and type cannot be set if uploadId is specified/,
  )
  expect(() => manager.getLinkedUploads({ type: 'UPLOAD' })).toThrow('are required if uploadId')
  expect(manager.canExitSafely).toBe(true)
})
