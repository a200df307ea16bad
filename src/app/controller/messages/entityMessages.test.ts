import { Store } from '../../../basics/disk/store'
import type { Patch } from '../../../entities/patchEngine'
import type { QueuedMessage } from '../../../sync/messages'
import { RulesClient } from '../../testing/RulesClient'
import { settleEntities } from '../settling'

let client: RulesClient

/** The user's own change of a task's name, which is on its way. */
let own: QueuedMessage

const rename = (value: string): Patch => ({ op: 'UPDATE', path: '/name', value })

const receive = (message: object) =>
  new Promise<void>((done) =>
    client.controller.processMessage({ message: message as QueuedMessage }, done),
  )

const getName = () => client.entityManager.getCollection('TASK').get('task')?.get('name')

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
  await client.load({ USER: { me: {} }, TASK: { task: { name: 'Oak' } } })
  client.entityManager.updateEntity({
    entity: client.get('TASK', 'task'),
    patches: [rename('Mine')],
  })
  own = client.outbound.messageQueue[0] as QueuedMessage
  client.entityManager.getCollection('TASK').remove(['task'])
})

afterEach(async () => {
  client.outbound.removeMessage(own._id)
  await client.end()
})

const create = (more = {}) => {
  const attributes = { _id: 'task', name: 'Oak', ...more }
  return { _id: 'c', type: 'CREATE_ENTITY', data: { type: 'TASK', attributes, version: 1 } }
}

test('a task that comes back to the user has their pending change', async () => {
  await receive(create())
  expect(getName()).toBe('Mine')
  await receive({ ...own, data: { ...own.data, version: 2 } })
  expect(getName()).toBe('Mine')
})

test('a task that the user is deleting does not come back', async () => {
  own.data.patches = [{ op: 'UPDATE', path: '/deleted', value: true }]
  await receive(create())
  expect(getName()).toBeUndefined()
})

test('a change that a load has overtaken counts when it comes back', async () => {
  client.outbound.confirmChange(own._id)
  await receive(create())
  expect(getName()).toBe('Oak')
  await receive({ ...own, data: { ...own.data, version: 2 } })
  expect(getName()).toBe('Mine')
})

test('a change of a task that a load has not brought fetches the task', async () => {
  const task = { _id: 'task', name: 'Mine', version: 2 }
  client.answers.set('task', { status: 200, body: { task } })
  await receive({ ...own, data: { ...own.data, version: 2 } })
  expect(getName()).toBe('Mine')
})

test('a change that waits for its task while a load replaces all data is not applied to the new ones', async () => {
  const task = { _id: 'new', name: 'Oak', version: 1 }
  client.answers.set('new', { status: 200, body: { task } })
  const data = { type: 'TASK', id: 'new', patches: [rename('Lost by the service')], version: 2 }
  const received = receive({ _id: 'u', type: 'UPDATE_ENTITY', data })
  client.entityManager.updateEntities({ data: { users: [{ _id: 'me' }], tasks: [task] } })
  await received
  expect(client.get('TASK', 'new').get('name')).toBe('Oak')
})

test('what the user restores is fetched once more: a layout may have moved it while it was deleted', async () => {
  await receive(create())
  Store.forget(['unsettled:task'])
  own.data.patches = [{ op: 'UPDATE', path: '/deleted', value: false }]
  await receive({ ...own, data: { ...own.data, version: 2 } })
  expect(Store.read('unsettled:task')).toBe('TASK')
})

test.each([
  ['somebody', () => receive(create({ version: 3 }))],
  [
    'the user',
    async () => {
      await receive(create({ version: 1 }))
      const patches: Patch[] = [{ op: 'UPDATE', path: '/deleted', value: false }]
      client.entityManager.updateEntity({ entity: client.get('TASK', 'task'), patches })
      own = client.outbound.messageQueue[0] as QueuedMessage
    },
  ],
])(
  'an answer that it has gone comes too late for what %s has brought back since',
  async (_, bringBack) => {
    await receive(create())
    client.outbound.removeMessage(own._id)
    Store.set('unsettled:task', 'TASK')
    const ask = jest.spyOn(client.controller.service.api(), 'getEntity')
    ask.mockReturnValue({ abort() {} })
    settleEntities(client.controller)
    await Promise.resolve()
    const [[, answer]] = ask.mock.calls
    client.entityManager.getCollection('TASK').remove(['task'])
    await bringBack()
    answer({ status: 404, body: { error: { code: 'NOT_FOUND' } } })
    expect(getName()).toBe('Oak')
  },
)
