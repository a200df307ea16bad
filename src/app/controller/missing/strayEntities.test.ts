import type { EntityType } from '../../../entities/EntityTypes'
import type { SyncMessage } from '../../../sync/messages'
import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
  await client.load({
    USER: { me: {} },
    PROJECT: { part: { members: [{ userId: 'me', permissionGroup: 'ASSIGNED_TASKS' }] } },
    PROJECT_BOARD: { board: {}, leaving: {} },
  })
})

afterEach(() => client.end())

/** Somebody has made an entity; the server refuses to show it to the user now. */
async function receive(type: EntityType, attributes: Record<string, unknown>): Promise<void> {
  client.answers.set('new', { status: 403, body: { error: {} } })
  await hear('CREATE_ENTITY', { type, attributes: { _id: 'new', ...attributes }, version: 1 })
}

async function hear(type: string, data: Record<string, unknown>): Promise<void> {
  const message: SyncMessage = { _id: 'm', timestamp: '', clientId: 'c', type, data }
  await new Promise<void>((done) => client.controller.processMessage({ message }, done))
  await client.written()
}

const item = { type: 'note', parentId: null }

test.each<[string, EntityType, Record<string, unknown>, held: boolean, asked: boolean]>([
  [
    'in a held document stays',
    'PROJECT_BOARD_ITEM',
    { ...item, projectBoardId: 'board' },
    true,
    false,
  ],
  [
    'in a lost document goes',
    'PROJECT_BOARD_ITEM',
    { ...item, projectBoardId: 'lost' },
    false,
    true,
  ],
  ['in a lost document goes', 'DISCUSSION', { type: 'PAPER', parentId: 'lost' }, false, true],
  ['of others goes from a board seen in part', 'TASK', { projectId: 'part' }, false, false],
  ['that leads nowhere goes from such a board', 'GROUP', { projectId: 'part' }, false, true],
])('what comes late %s (%s)', async (_, type, attributes, isHeld, isAsked) => {
  await receive(type, attributes)
  expect(client.heldIds(type).includes('new')).toBe(isHeld)
  expect(client.requests).toEqual(isAsked ? ['new'] : [])
})

test('what comes into a document that the user is deleting goes with it', async () => {
  const patches = client.entityManager.createPatchBuilder().update('deleted', true).getPatches()
  client.entityManager.updateEntity({ entity: client.get('PROJECT_BOARD', 'leaving'), patches })
  await receive('PROJECT_BOARD_ITEM', { ...item, projectBoardId: 'leaving' })
  expect([client.heldIds('PROJECT_BOARD_ITEM'), client.requests]).toEqual([[], []])
  // What somebody changes there is fetched, since the user has let go of it already.
  const changed = { _id: 'old', version: 2, ...item, projectBoardId: 'leaving' }
  client.answers.set('old', { status: 200, body: { projectBoardItems: [changed] } })
  await hear('UPDATE_ENTITY', { type: 'PROJECT_BOARD_ITEM', id: 'old', version: 2, patches: [] })
  expect([client.heldIds('PROJECT_BOARD_ITEM'), client.requests]).toEqual([[], ['old']])
  for (const { _id } of client.outbound.messageQueue) client.outbound.removeMessage(_id)
})

test('a task that a branch shows is back on its board with a user who sees only their own there', async () => {
  const linkedEntities = [{ entityType: 'TASK', entityId: 'linked' }]
  await client.load({
    TASK: { linked: { projectId: null }, other: { projectId: null } },
    PAPER_ITEM: { branch: { type: 'node', paperId: 'map', linkedEntities } },
  })
  const { attributes } = client.get('PROJECT', 'part')
  client.answers.set('part', { status: 200, body: { projects: [attributes], tasks: [] } })
  const task = { ...client.get('TASK', 'linked').attributes, projectId: 'part', groupId: 'group' }
  client.answers.set('linked', { status: 200, body: { task } })
  await hear('RELOAD_ENTITY', { type: 'PROJECT', id: 'part' })
  expect(client.requests).toEqual(['part', 'linked'])
  const { projectId, groupId } = client.get('TASK', 'linked').attributes
  expect([projectId, groupId]).toEqual(['part', 'group'])
})
