import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

afterEach(() => client.end())

const member = (userId: string, permissionGroup = 'DEFAULT', _id = `m-${userId}`) => ({
  _id,
  userId,
  permissionGroup,
  addedAt: '2024-05-01T00:00:00.000Z',
})

const people = (...ids: string[]) => ids.map((userId) => ({ userId, byUserId: 'ann' }))

const task = (groupId: string | null, assigned: string[] = [], followers = assigned) => ({
  projectId: 'board',
  groupId,
  assigned: people(...assigned),
  followers: people(...followers),
})

const board = (...members: object[]) => ({ PROJECT: { board: { members } } })

const setMembers = (...members: object[]) =>
  client.change(client.get('PROJECT', 'board'), { members })

const getPeople = (id: string) =>
  (['assigned', 'followers'] as const).map((name) =>
    client
      .get('TASK', id)
      .get(name)
      .map(({ userId }) => userId),
  )

test('when the user leaves a board, it goes with all that belongs to it', async () => {
  await client.load({
    USER: { me: {} },
    ...board(member('me'), member('ann')),
    GROUP: { group: { projectId: 'board' } },
    TASK: { gone: task('group', ['me']), linked: task('group'), elsewhere: {} },
    DATE_REMINDER: { reminder: { entityId: 'gone' } },
    PAPER_ITEM: {
      branch: {
        type: 'node',
        paperId: 'map',
        linkedEntities: [{ entityType: 'TASK', entityId: 'linked' }],
      },
    },
    DISCUSSION: { chat: { type: 'PROJECT', parentId: 'board' } },
    DISCUSSION_MESSAGE: { message: { discussionId: 'chat' } },
  })
  setMembers(member('ann'))
  await client.written()
  for (const type of [
    'PROJECT',
    'GROUP',
    'DATE_REMINDER',
    'DISCUSSION',
    'DISCUSSION_MESSAGE',
  ] as const) {
    expect([type, client.heldIds(type), await client.storedIds(type)]).toEqual([type, [], []])
  }
  expect(client.heldIds('TASK')).toEqual(['linked', 'elsewhere'])
  expect(await client.storedIds('TASK')).toEqual(['linked', 'elsewhere'])
  const { projectId, groupId } = client.get('TASK', 'linked').attributes
  expect([projectId, groupId]).toEqual([null, null])
})

test('when somebody else leaves a board, they leave its tasks', async () => {
  await client.load({
    USER: { me: {} },
    ...board(member('me'), member('ann'), member('bob')),
    TASK: { a: task(null, ['ann', 'me'], ['ann', 'bob']), b: task(null, ['ann']) },
  })
  // A new record of the same person is no departure.
  setMembers(member('me', 'DEFAULT', 'new'), member('bob', 'DEFAULT', 'new'))
  expect([getPeople('a'), getPeople('b')]).toEqual([
    [['me'], ['bob']],
    [[], []],
  ])
  expect(client.heldIds('PROJECT')).toEqual(['board'])
})

test('who may only see their own tasks stops following the others', async () => {
  await client.load({
    USER: { me: {} },
    ...board(member('me'), member('ann')),
    TASK: { hers: task(null, ['ann', 'me']), other: task(null, ['me'], ['ann', 'me']) },
  })
  setMembers(member('me'), member('ann', 'ASSIGNED_TASKS'))
  expect([getPeople('hers')[1], getPeople('other')[1]]).toEqual([['ann', 'me'], ['me']])
})

const CATEGORIES = {
  c1: { projectId: 'board' },
  c2: { projectId: 'board' },
  c3: { projectId: 'board' },
  c4: { projectId: 'board', parentId: 'c3' },
  elsewhere: { projectId: 'other' },
}

test("the user's rights shrink to their own tasks, and grow again", async () => {
  const branch = { type: 'node', paperId: 'map' }
  await client.load({
    USER: { me: {} },
    ...board(member('me')),
    GROUP: CATEGORIES,
    TASK: { a: task('c1', ['me']), b: task('c2'), linked: task('c2'), d: task('c4', ['me']) },
    PAPER_ITEM: {
      branch: { ...branch, linkedEntities: [{ entityType: 'TASK', entityId: 'linked' }] },
    },
  })
  setMembers(member('me', 'ASSIGNED_TASKS'))
  expect(client.heldIds('TASK')).toEqual(['a', 'linked', 'd'])
  expect(client.heldIds('GROUP')).toEqual(['c1', 'c3', 'c4', 'elsewhere'])
  expect(await client.storedIds('TASK')).toEqual(['a', 'linked', 'd'])
  expect(await client.storedIds('GROUP')).toEqual(['c1', 'c3', 'c4', 'elsewhere'])

  const project = { ...client.get('PROJECT', 'board').attributes, version: 2 }
  const tasks = [{ _id: 'b', version: 1, ...task('c2') }]
  client.answers.set('board', { status: 200, body: { project, tasks } })
  setMembers(member('me', 'ADMIN'))
  expect(client.controller.retrieveEntityRequest).not.toBeNull()
  await client.written()
  expect(client.requests).toEqual(['board'])
  expect(client.controller.retrieveEntityRequest).toBeNull()
  expect(client.heldIds('TASK')).toEqual(['a', 'linked', 'd', 'b'])
})

test('a task that moves to where the user sees only their own leaves the screen', async () => {
  const [mine, other] = [member('me', 'ASSIGNED_TASKS'), member('me')]
  await client.load({
    USER: { me: {} },
    PROJECT: { board: { members: [mine] }, open: { members: [other] } },
    TASK: { a: { projectId: 'open' }, b: { ...task(null, ['me']), projectId: 'open' } },
  })
  for (const id of ['a', 'b']) client.change(client.get('TASK', id), { projectId: 'board' })
  await client.written()
  expect([client.heldIds('TASK'), await client.storedIds('TASK')]).toEqual([['b'], ['b']])
})

test.each([
  ['moves to another board', { projectId: 'open', groupId: null }],
  ['is deleted', { deleted: true }],
])('a category goes when the last task that showed it %s', async (_, changes) => {
  await client.load({
    USER: { me: {} },
    ...board(member('me', 'ASSIGNED_TASKS')),
    GROUP: CATEGORIES,
    TASK: { a: task('c1', ['me']), b: task('c4', ['me']) },
  })
  client.change(client.get('TASK', 'a'), changes)
  await client.written()
  expect(client.heldIds('GROUP')).not.toContain('c1')
  expect(client.heldIds('GROUP')).toContain('c4')
})

test('a task that lies three categories deep is still there after a restart', async () => {
  await client.load({
    USER: { me: {} },
    ...board(member('me', 'ASSIGNED_TASKS')),
    GROUP: { ...CATEGORIES, c5: { projectId: 'board', parentId: 'c4' } },
    TASK: { a: task('c1', ['me']), b: task('c5', ['me']) },
  })
  client.change(client.get('TASK', 'a'), { groupId: 'c5' })
  await client.written()
  await client.restart()
  const tasks = client.entityManager.getCollection('TASK')
  expect(tasks.filterByNotInArchivedGroup(client.entityManager).pluck('_id').sort()).toEqual([
    'a',
    'b',
  ])
})

test('a board that cannot be fetched again leads to a reload of everything', async () => {
  await client.load({ USER: { me: {} }, ...board(member('me', 'ASSIGNED_TASKS')) })
  const reInit = jest.spyOn(client.controller, 'reInit').mockReturnValue()
  setMembers(member('me', 'READ_ONLY'))
  await client.written()
  expect(reInit).toHaveBeenCalledTimes(1)
  setMembers(member('me', 'DEFAULT'))
  expect(client.requests).toEqual(['board'])
})

test('a move to another category prunes the board once, after the whole change', async () => {
  await client.load({
    USER: { me: {} },
    ...board(member('me', 'ASSIGNED_TASKS')),
    GROUP: CATEGORIES,
    TASK: { a: task('c1', ['me']), b: task('c4', ['me']) },
  })
  const removals: string[] = []
  client.entityManager
    .getCollection('GROUP')
    .on('remove', ({ id }: { id: string }) => removals.push(id))
  client.change(client.get('TASK', 'a'), { groupId: 'c2' })
  client.change(client.get('TASK', 'b'), { groupId: 'c2' })
  client.change(client.get('TASK', 'b'), { groupId: 'c4' })
  expect(removals).toEqual([])
  await client.written()
  expect(removals).toEqual(['c1'])
})
