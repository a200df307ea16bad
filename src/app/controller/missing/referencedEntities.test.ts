import type { ApiResponse, Done } from '../../../api/types'
import { EventBus } from '../../../basics/eventBus'
import { InboundMessageManager } from '../../../sync/InboundMessageManager'
import type { InboundMessage } from '../../../sync/messages'
import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

/** What was asked for in lists. */
let lists: string[][]

let number: number

const update = (path: string, value: unknown) => ({ op: 'UPDATE', path, value })

const change = (type: string, id: string, ...patches: object[]): InboundMessage => {
  number += 1
  const data = { type, id, patches, version: 2 }
  const sender = { clientId: 'other', timestamp: '' }
  return { _id: `m${number}`, sequenceNumber: number, type: 'UPDATE_ENTITY', data, ...sender }
}

/** Gives what was asked for, one by one and in lists. */
async function receive(...messages: InboundMessage[]) {
  const { controller } = client
  for (const message of messages) controller.onPubnubMessage(message)
  while (controller.processingInboundMessageQueue) {
    await new Promise<void>((resolve) => setImmediate(resolve))
  }
  return [client.requests, lists]
}

beforeEach(async () => {
  client = new RulesClient()
  lists = []
  number = 0
  await client.start()
  const { controller } = client
  const api = controller.service.api()
  jest.spyOn(api, 'getTasksByIds').mockImplementation((ids: string[], done: Done) => {
    lists.push(ids)
    const tasks = ids.filter((id) => !id.startsWith('gone')).map((_id) => ({ _id, version: 2 }))
    setImmediate(() => done({ status: 200, body: { tasks } } as ApiResponse))
    return { abort() {} }
  })
  controller.inboundMessageManager = new InboundMessageManager({ sequenceNumber: 0, api })
  controller.shouldProcessInboundMessageQueue = true
  EventBus.on('inbound_message_manager/message', controller.processInboundMessages)
  await client.load({
    PROJECT: { open: {}, closed: {} },
    GROUP: { ofOpen: { projectId: 'open' }, ofClosed: { projectId: 'closed' } },
    TASK: {
      inOpen: { projectId: 'open' },
      inClosed: { projectId: 'closed' },
      loose: { projectId: 'x' },
    },
  })
  client.get('PROJECT', 'open').loaded = true
})

afterEach(async () => {
  EventBus.off('inbound_message_manager/message', client.controller.processInboundMessages)
  await client.end()
})

test('tasks that waiting messages need are asked for together, and none twice', async () => {
  const rename = (id: string) => change('TASK', id, update('/name', 'New'))
  const ids = ['first', 'second', 'gone1', 'second', 'gone1', 'inOpen', 'gone2', 'gone2']
  expect(await receive(...ids.map(rename))).toEqual([['first'], [['second', 'gone1', 'gone2']]])
  expect(client.heldIds('TASK')).toContain('second')
  // What has gone may be there again when a later message tells of it.
  expect(await receive(rename('gone1'))).toEqual([['first', 'gone1'], [expect.anything()]])
})

test('a reminder brings its task along, to be opened without a network', async () => {
  const attributes = (type: string) => ({ _id: type, type, data: { taskId: `of ${type}` } })
  const notify = (type: string) => ({
    ...change('NOTIFICATION', type),
    type: 'CREATE_ENTITY',
    data: { type: 'NOTIFICATION', attributes: attributes(type) },
  })
  expect(await receive(notify('REMINDER'), notify('TASK'))).toEqual([['of REMINDER'], []])
})

test('a new task on a board that is not open brings its category along', async () => {
  const add = (_id: string, projectId: string, groupId: string): InboundMessage => {
    const data = { type: 'TASK', attributes: { _id, projectId, groupId } }
    return { ...change('TASK', _id), type: 'CREATE_ENTITY', data }
  }
  const messages = [
    add('a', 'open', 'x'),
    add('b', 'closed', 'ofClosed'),
    add('c', 'closed', 'new'),
  ]
  expect(await receive(...messages)).toEqual([['new'], []])
  expect(client.heldIds('TASK')).toEqual(expect.arrayContaining(['a', 'b', 'c']))
})

test.each([
  ['of a board that is not open', 'TASK', 'inClosed', [update('/groupId', 'new')], ['new']],
  [
    'that a task only passes through',
    'TASK',
    'inClosed',
    [update('/groupId', 'old'), update('/groupId', 'new')],
    ['new'],
  ],
  ['of an open board, which has all', 'TASK', 'inOpen', [update('/groupId', 'new')], []],
  [
    'of another board to which a task goes',
    'TASK',
    'inOpen',
    [update('/projectId', 'closed'), update('/groupId', 'new')],
    ['new'],
  ],
  ['of a board that is not held', 'TASK', 'loose', [update('/groupId', 'new')], []],
  ['around another one', 'GROUP', 'ofClosed', [update('/parentId', 'new')], ['new']],
  ['around another one of an open board', 'GROUP', 'ofOpen', [update('/parentId', 'new')], []],
  ['that changes where nobody looks', 'GROUP', 'new', [update('/name', 'New')], []],
  ['that comes back', 'GROUP', 'new', [update('/deleted', false)], ['new']],
  ['that comes to the top', 'GROUP', 'new', [update('/parentId', null)], ['new']],
  ['that comes into an open board', 'GROUP', 'new', [update('/parentId', 'ofOpen')], ['new']],
  ['that goes elsewhere', 'GROUP', 'new', [update('/parentId', 'ofClosed')], []],
  ['that comes from another board', 'GROUP', 'new', [update('/projectId', 'open')], ['new']],
])('a category %s', async (_, type, id, patches, asked) => {
  expect(await receive(change(type, id, ...patches))).toEqual([asked, []])
})
