import { Store } from '../../../basics/disk/store'
import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

afterEach(() => client.end())

const people = (...ids: string[]) => ids.map((userId) => ({ userId, byUserId: 'ann' }))
const member = (userId: string, permissionGroup = 'DEFAULT') => ({
  _id: `m-${userId}`,
  userId,
  permissionGroup,
})

const USER = { me: {} }

const change = (attributes: Record<string, unknown>) =>
  client.change(client.get('TASK', 'task'), attributes)

const getUserIds = (name: 'assigned' | 'followers') =>
  client
    .get('TASK', 'task')
    .get(name)
    .map(({ userId }) => userId)

test('a task keeps only those people who are on its board', async () => {
  const members = [member('me'), member('bob')]
  await client.load({
    USER,
    PROJECT: { board: { ownerUserId: 'ann', members } },
    TASK: { task: { assigned: people('bob', 'eve', 'ann'), followers: people('eve', 'me') } },
  })
  change({ projectId: 'board' })
  expect([getUserIds('assigned'), getUserIds('followers')]).toEqual([['bob', 'ann'], ['me']])
  change({ assigned: people('bob', 'ann', 'eve', 'me') })
  expect(getUserIds('assigned')).toEqual(['bob', 'ann', 'me'])
  change({ projectId: 'not held' })
  change({ assigned: people('me', 'eve') })
  expect(getUserIds('assigned')).toEqual(['me', 'eve'])
})

test.each([
  ['removed from a board may stay with a task that has left it', [], { projectId: 'later' }],
  [
    'to see only their own tasks may follow one that is theirs',
    [member('bob', 'ASSIGNED_TASKS')],
    { assigned: people('bob') },
  ],
])('who is %s: that is fetched', async (_, left, changeOfOthers) => {
  const boards = { earlier: { members: [member('me'), member('bob')] }, later: {} }
  await client.load({
    USER,
    PROJECT: boards,
    TASK: { task: { projectId: 'earlier', followers: people('bob') } },
  })
  const isOnItsWay = (id: string) => (id === 'earlier' ? [{}] : []) as never
  client.change(client.get('PROJECT', 'earlier'), { members: [member('me'), ...left] })
  jest.spyOn(client.outbound, 'getPendingUpdates').mockImplementation(isOnItsWay)
  expect(getUserIds('followers')).toEqual([])
  change({ ...changeOfOthers, version: 2 })
  expect(Store.findKeys('unsettled:')).toEqual(['unsettled:task'])
})

test.each([
  ['that is no concern of theirs any more', { createdBy: 'ann' }, people(), false],
  ['given to somebody else in the same change', { createdBy: 'ann' }, people('bob'), false],
  ['that they created', { createdBy: 'me' }, people(), true],
  ['that they gave to somebody', { createdBy: 'ann' }, [{ userId: 'bob', byUserId: 'me' }], true],
  ['of a board where they see all', { projectId: 'all' }, people(), true],
  ['of a board where they see their own', { projectId: 'own' }, people('bob'), false],
])('who is unassigned from a task %s: kept or not', async (_, attributes, assigned, isKept) => {
  await client.load({
    USER,
    PROJECT: {
      all: { members: [member('me')] },
      own: { members: [member('me', 'ASSIGNED_TASKS'), member('bob')] },
    },
    TASK: {
      task: { assigned: people('me'), ...attributes },
      other: { projectId: 'own', assigned: people('me') },
    },
  })
  change({ assigned })
  const ids = isKept ? ['task', 'other'] : ['other']
  expect(client.heldIds('TASK')).toEqual(ids)
  expect(await client.storedIds('TASK')).toEqual(ids)
})

test("a personal task's rights follow from its assignees", async () => {
  const permissions = { task: { value: 'YES' } }
  const refuse = (reason: string) => ({ value: 'NO', reason })
  await client.load({
    USER,
    TASK: {
      task: { createdBy: 'me', permissions, assigned: people('me', 'bob') },
      unknown: { createdBy: 'me', assigned: people('me', 'bob') },
    },
  })
  const getRights = () => Object.values(client.get('TASK', 'task').get('permissions') ?? {})
  change({ assigned: people('me') })
  expect(getRights()).toEqual([{ value: 'YES' }, refuse('NOT_ALLOWED'), { value: 'YES' }])
  change({ assigned: people('bob') })
  expect(getRights()).toEqual([
    { value: 'YES' },
    refuse('NOT_ALLOWED'),
    refuse('NOT_ASSIGNED_TASK'),
  ])
  client.change(client.get('TASK', 'unknown'), { assigned: people('me') })
  expect(client.get('TASK', 'unknown').has('permissions')).toBe(false)
})

test('who may do nothing with a task gets no rights with its assignees', async () => {
  const permissions = { task: { value: 'NO', reason: 'NOT_ALLOWED' } }
  await client.load({ USER, TASK: { task: { permissions, assigned: people('bob') } } })
  change({ assigned: people('bob', 'eve') })
  expect(client.get('TASK', 'task').get('permissions')).toEqual(permissions)
})
