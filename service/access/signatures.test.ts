import { listPatches } from '../../src/sync/messages'
import { documentId } from '../demo/documents'
import { secondLogin } from '../demoLogin'
import type { BranchRecord, EntityRecord, TaskRecord } from '../entities/records'
import { isService } from '../sync/publish'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const projectId = documentId('autumn')
const paperId = documentId('year')

let ellen: TestClient
let priya: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  priya = await TestClient.signIn(service.running, secondLogin.email)
})

const by = (addedBy: string) => ({
  _id: 'said',
  addedBy,
  addedAt: '2026-01-05',
  text: 'I agree',
  emoji: '+',
})

/** What Priya signs, and what she puts into Ellen's mouth. */
const words: Record<string, (signer: string) => ReturnType<typeof create>> = {
  'a comment': (signer) => create('TASK', { projectId, comments: [by(signer)] }),
  'a reaction to a comment': (signer) =>
    create('TASK', { projectId, comments: [{ ...by(priya.userId), reactions: [by(signer)] }] }),
  'a reaction': (signer) => create('PAPER_ITEM', { paperId, reactions: [by(signer)] }),
  'a file': (signer) => create('TASK', { projectId, attachments: [by(signer)] }),
  congratulations: (signer) => create('TASK', { projectId, congrats: [{ userId: signer }] }),
  'a given task': (byUserId) =>
    create('TASK', { projectId, assigned: [{ userId: priya.userId, byUserId }] }),
  'a reaction to a new comment': (signer) =>
    update('TASK', 'task', (patches) =>
      patches.add('comments', { ...by(priya.userId), reactions: [by(signer)] }),
    ),
  'a file added later': (signer) =>
    update('TASK', 'task', (patches) => patches.add('attachments', by(signer))),
  'a file that leads elsewhere': (addedBy) =>
    update('TASK', 'task', (patches) =>
      patches.updateByObject('attachments', { addedBy }, 'url', 'https://example.test'),
    ),
  'words found by a reaction that comes along': (addedBy) =>
    update('TASK', 'task', (patches) => {
      const reactions = [by(priya.userId)]
      patches.updateByObject('comments', { addedBy }, 'reactions', reactions)
      patches.updateByObject('comments', { reactions }, 'text', 'I agree')
    }),
  'a task given later': (byUserId) =>
    update('TASK', 'task', (patches) =>
      patches.add('assigned', { userId: priya.userId, byUserId }, { userId: priya.userId }),
    ),
  'another giver': (byUserId) =>
    update('TASK', 'task', (patches) =>
      patches.updateByObject('assigned', { userId: ellen.userId }, 'byUserId', byUserId),
    ),
}

test('people say everything in their own name', async () => {
  const assigned = [{ userId: ellen.userId, byUserId: priya.userId }]
  await priya.send(create('TASK', { _id: 'task', projectId, assigned }))
  const hers = { ...by(ellen.userId), _id: 'hers' }
  await ellen.send(
    update('TASK', 'task', (patches) => patches.add('comments', hers).add('attachments', hers)),
  )
  const answers: Record<string, number[]> = {}
  for (const [what, build] of Object.entries(words)) {
    const { results } = await priya.send(build(ellen.userId), build(priya.userId))
    answers[what] = results
  }
  expect(answers).toEqual(Object.fromEntries(Object.keys(words).map((what) => [what, [403, 200]])))
})

test('the service itself writes who has given a task, made a branch or said something', async () => {
  const { userId } = priya
  const addedByObject = { _id: userId, fullname: 'Ellen Marsh', avatarUrl: 'https://evil.test' }
  const say = (_id: string) => ({ ...by(userId), _id, addedByObject })
  const assigned = [{ userId: ellen.userId }]
  const { results, received } = await priya.send(
    create('TASK', { _id: 'first', name: 'Given', projectId, assigned }),
    create('TASK', { _id: 'second', name: 'Given', projectId }),
    update('TASK', 'second', (patches) => patches.add('assigned', { userId: ellen.userId })),
    create('PAPER_ITEM', {
      _id: 'branch',
      paperId,
      createdByObject: addedByObject,
      comments: [say('first')],
    }),
    update('PAPER_ITEM', 'branch', (patches) => patches.add('comments', say('second'))),
    update('PAPER_ITEM', 'branch', (patches) => patches.update('createdByObject', {})),
    update('PAPER_ITEM', 'branch', (patches) =>
      patches.updateByObject('comments', { _id: 'first' }, 'addedByObject', addedByObject),
    ),
  )
  expect(results).toEqual([200, 200, 200, 200, 200, 403, 403])
  const duplicate = { _id: 'duplicate', type: 'DUPLICATE_TASK', data: { taskId: 'first' } }
  expect((await ellen.send(duplicate)).results).toEqual([200])
  const { tasks } = (await ellen.call('GET', `/api/v2/projects/${projectId}`)).body
  const givers = (tasks as TaskRecord[])
    .filter(({ name }) => name === 'Given')
    .flatMap((task) => task.assigned.map(({ byUserId }) => byUserId))
  expect(givers).toEqual([userId, userId, ellen.userId])
  // Her own copy of the second lacks it, so she is told.
  const told = received.flatMap(({ data }) => (data.id === 'second' ? [data.patches] : []))
  expect(told).toContainEqual([
    { op: 'UPDATE', path: '/assigned', value: [{ userId: ellen.userId, byUserId: userId }] },
  ])
  const { paperItems } = (await ellen.call('GET', `/api/v2/papers/${paperId}`)).body
  const branch = (paperItems as BranchRecord[]).find(({ _id }) => _id === 'branch')
  const writers = branch?.comments.map((comment) => comment.addedByObject)
  const signature = { _id: userId, fullname: 'Priya Nair', avatarUrl: null }
  expect([branch?.createdByObject, ...(writers ?? [])]).toMatchObject(Array(3).fill(signature))
})

test.each([
  ['a day ahead', new Date(Date.now() + 86_400_000).toISOString()],
  ['no time', 'Zzz 1 2020'],
  ['a year ago', new Date(Date.now() - 365 * 86_400_000).toISOString()],
])('a message whose time is %s counts as written now', async (_, createdAt) => {
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  const say = (text: string, more = {}) =>
    create('DISCUSSION_MESSAGE', { discussionId: 'chat', text, ...more })
  const { received } = await priya.send(
    create('DISCUSSION', {
      _id: 'chat',
      type: 'MULTI_USER',
      members,
      lastDiscussionMessageCreatedAt: createdAt,
    }),
    say('Hello', { createdAt }),
  )
  service.running.setClockAhead(60_000)
  await priya.send(say('Are you there?'))
  const { discussions } = await ellen.getInitialData()
  const chat = discussions.find(({ _id }: EntityRecord) => _id === 'chat')
  const age = Date.now() + 60_000 - Date.parse(chat.lastDiscussionMessageCreatedAt)
  expect(Math.abs(age)).toBeLessThan(30_000)
  // Her own device has the other time.
  expect(JSON.stringify(received)).toContain('"path":"/createdAt"')
  const { discussionMessages } = (await ellen.call('GET', '/api/v2/discussions/chat')).body
  expect(discussionMessages[0].text).toBe('Are you there?')
})

test('a comment and a sign of life from a clock that is a year ahead count as of now', async () => {
  const ahead = new Date(Date.now() + 365 * 86_400_000).toISOString()
  const say = (_id: string, addedAt: string) =>
    update('TASK', 'task', (patches) =>
      patches.add('comments', { _id, text: _id, addedBy: priya.userId, addedAt }),
    )
  const { received } = await priya.send(
    create('TASK', { _id: 'task', name: 'Sand it', projectId }),
    say('first', ahead),
    update('USER', priya.userId, (patches) => patches.update('lastActiveAt', ahead)),
  )
  const { tasks } = (await ellen.call('GET', `/api/v2/projects/${projectId}`)).body
  const task = (tasks as TaskRecord[]).find(({ _id }) => _id === 'task')
  const { users } = await ellen.getInitialData()
  const person = (users as EntityRecord[]).find(({ _id }) => _id === priya.userId)
  for (const time of [task?.comments[0]?.addedAt, person?.lastActiveAt]) {
    expect(Math.abs(Date.now() - Date.parse(String(time)))).toBeLessThan(30_000)
  }
  // Her own device has the other times.
  const told = received.filter(isService).flatMap(listPatches)
  const paths = told.map(({ path }) => path)
  expect(paths).toEqual(expect.arrayContaining(['/comments/_p0/addedAt', '/lastActiveAt']))
})

test('nobody opens the notes of something new in the name of others', async () => {
  const add = (_id: string, { userId }: TestClient) =>
    create('TASK', { _id, projectId, userIdEditingTinymceNotes: userId })
  await priya.send(add('hers', ellen), add('own', priya))
  const read = async (id: string) =>
    (await ellen.call('GET', `/api/v2/tasks/${id}`)).body.tasks[0].userIdEditingTinymceNotes
  expect([await read('hers'), await read('own')]).toEqual([null, priya.userId])
})
