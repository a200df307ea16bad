import type { ApiResponse } from '../../api/types'
import { EventBus } from '../../basics/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { ImageUrlUtils } from './ImageUrlUtils'

const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds

const url = (seconds: number) => `https://files.test/a.png?Sig=x&Expires=${inSeconds(seconds)}&b=1`

let answer: ApiResponse
const requests: unknown[] = []

const entityManager = {
  getAPI: () => ({
    getEntityAttachmentThumbnailUrls(options: unknown, done: (response: ApiResponse) => void) {
      requests.push(options)
      done(answer)
    },
  }),
} as unknown as EntityManager

async function load(entityId: string, ...attachmentIds: string[]): Promise<string[]> {
  const options = { entityManager, entityId, entityType: 'TASK' as const, attachmentIds }
  return Object.keys(await ImageUrlUtils.getEntityAttachmentThumbnails(options))
}

beforeEach(() => requests.splice(0))

test('one request brings all thumbnails of an entity, which serve until they end', async () => {
  answer = { status: 200, body: { task: { a: url(120), b: url(30), c: 'https://files.test/c' } } }
  expect(await load('task')).toEqual([])
  expect(requests).toEqual([])
  expect(await load('task', 'a', 'b')).toEqual(['a', 'b', 'c'])
  expect(requests).toEqual([{ taskIds: ['task'] }])
  expect(await load('task', 'a')).toEqual(['a'])
  expect(requests).toHaveLength(1)
  await load('task', 'b')
  await load('task', 'c')
  expect(requests).toHaveLength(3)
})

test('a failure gives nothing and keeps what is held; a sign-out forgets it', async () => {
  answer = { status: 200, body: { task: { a: url(120) } } }
  await load('task', 'a')
  for (answer of [
    { status: 0, body: null },
    { status: 200, body: {} },
  ]) {
    expect(await load('task', 'b')).toEqual([])
    expect(await load('task', 'a')).toEqual(['a'])
  }
  EventBus.trigger('loggedOut', false)
  expect(await load('task', 'a')).toEqual([])
})
