import assert from 'node:assert/strict'
import { demoLogin, secondLogin } from '../../service/demoLogin'
import type { BaseModel } from '../../src/entities/BaseModel'
import type { EntityType } from '../../src/entities/EntityTypes'
import type { AnyPatchBuilder } from '../../src/entities/PatchBuilder'
import { MINUTE } from '../durations'
import { DOCUMENT_TYPES, SharedDocuments } from '../SharedDocuments'
import type { SimulatedClient } from '../SimulatedClient'
import { MESSAGES, REAL_TIME, SYNC } from '../SimulatedNetwork'
import type { World } from '../World'
import {
  findEntity,
  getStore,
  getUserId,
  POLLING_PERIOD,
  patchEntity,
  restart,
  type Scenarios,
  settle,
  signIn,
  startTeam,
} from './team'

type Place = readonly [EntityType, string]

/** What Priya works on: a task, a branch, a note and a list on a whiteboard, and a group chat. */
interface Places {
  documents: SharedDocuments['lasting']
  task: string
  branch: string
  note: string
  list: string
  chat: string
}

function add(client: SimulatedClient, entityType: EntityType, values: object): string {
  const attributes = { createdBy: getUserId(client), ...values }
  return getStore(client).addEntity({ entityType, attributes }).id
}

async function share(world: World) {
  const { ellen, priya } = await startTeam(world)
  const shared = new SharedDocuments(secondLogin.email)
  shared.create(ellen)
  const { lasting: documents } = shared
  const members = [ellen, priya].map((client) => ({ userId: getUserId(client) }))
  const projectBoardId = documents.PROJECT_BOARD
  const places: Places = {
    documents,
    task: add(ellen, 'TASK', { name: 'Oak', projectId: documents.PROJECT }),
    branch: find(ellen, 'PAPER_ITEM', { paperId: documents.PAPER, type: 'node' }),
    note: find(ellen, 'PROJECT_BOARD_ITEM', { projectBoardId }),
    list: add(ellen, 'PROJECT_BOARD_ITEM', { type: 'list', projectBoardId }),
    chat: add(ellen, 'DISCUSSION', { type: 'MULTI_USER', name: 'Wood', members }),
  }
  await settle(world)
  return { ellen, priya, places }
}

function find(client: SimulatedClient, type: EntityType, values: object): string {
  const [entity]: BaseModel[] = getStore(client).getCollection(type).where(values)
  assert.ok(entity, `${client.name} has no such ${type}`)
  return entity.id
}

/** Gives the id of the new comment. */
function comment(client: SimulatedClient, place: Place, text: string): string {
  const _id = client.newId()
  const addedAt = client.app.ServerTime.timestamp()
  const record = { _id, addedBy: getUserId(client), addedAt, text }
  patchEntity(client, place, (patches) => patches.add('comments', record))
  return _id
}

const rename = (client: SimulatedClient, task: string, name: string): void =>
  patchEntity(client, ['TASK', task], (patches) => patches.update('name', name))

function write(
  priya: SimulatedClient,
  { documents, task, branch, note, list, chat }: Places,
): void {
  const draft = (text: string) => ({ blocks: [{ key: 'a', text, entityRanges: [], data: {} }] })
  rename(priya, task, 'Smoked')
  rename(priya, task, 'Smoked oak')
  comment(priya, ['TASK', task], '<entity type="USER" id="1">@Ellen</entity> 4 &lt; 5')
  const step = { _id: priya.newId(), name: 'Sand it', status: 'NOT_STARTED', listPosition: 1 }
  patchEntity(priya, ['TASK', task], (patches) => patches.add('subtasks', step))
  const held = findEntity(priya, ['TASK', task])
  priya.app.saveNotes(held, { html: '<p>Two coats</p><p>of oil</p>', begun: '' }, getStore(priya))
  add(priya, 'TASK', { name: 'Ash', projectId: documents.PROJECT })
  patchEntity(priya, ['PAPER_ITEM', branch], (patches) =>
    patches.update('richText', draft('Roots')),
  )
  comment(priya, ['PAPER_ITEM', branch], 'Deep ones')
  const place = { paperId: documents.PAPER, parentId: branch, listPosition: 1 }
  add(priya, 'PAPER_ITEM', { type: 'node', text: 'Leaves', ...place })
  patchEntity(priya, ['PROJECT_BOARD_ITEM', note], (patches) =>
    patches.update('text', draft('Bark')),
  )
  const entry = { type: 'list_item', projectBoardId: documents.PROJECT_BOARD, parentId: list }
  add(priya, 'PROJECT_BOARD_ITEM', { name: 'Nails', ...entry })
  add(priya, 'DISCUSSION_MESSAGE', { discussionId: chat, type: 'USER', text: 'Is it dry?' })
}

const ON_TASK = ['Smoked oak', '@Ellen 4 < 5', 'Sand it', 'Two coats\nof oil']
const ON_BRANCH = ['Roots', 'Deep ones']
const IN_DOCUMENTS = [...ON_TASK, 'Ash', ...ON_BRANCH, 'Leaves', 'Bark', 'Nails']

type Fate = (ellen: SimulatedClient, places: Places, priyaId: string) => void

/** Ellen does the same to the board, the map and the whiteboard. */
const toDocuments =
  (change: (patches: AnyPatchBuilder, priyaId: string) => void): Fate =>
  (ellen, { documents }, priyaId) => {
    for (const type of DOCUMENT_TYPES) {
      patchEntity(ellen, [type, documents[type]], (patches) => change(patches, priyaId))
    }
  }

const remove = (patches: AnyPatchBuilder) => patches.update('deleted', true)

const archive = toDocuments((patches) => patches.update('archived', true))

const fates: Record<string, [fate: Fate, lost: string[]]> = {
  'somebody has deleted its place': [
    (ellen, { task, branch, note, list }) => {
      patchEntity(ellen, ['TASK', task], remove)
      patchEntity(ellen, ['PAPER_ITEM', branch], remove)
      patchEntity(ellen, ['PROJECT_BOARD_ITEM', note], remove)
      patchEntity(ellen, ['PROJECT_BOARD_ITEM', list], remove)
    },
    [...ON_TASK, ...ON_BRANCH, 'Bark', 'Nails'],
  ],
  'the document is archived': [archive, IN_DOCUMENTS],
  'the writer may only read by now': [
    toDocuments((patches, userId) =>
      patches.updateByObject('members', { userId }, 'permissionGroup', 'READ_ONLY'),
    ),
    IN_DOCUMENTS,
  ],
  'the writer has been taken out': [
    (ellen, places, userId) => {
      toDocuments((patches) => patches.removeByObject('members', { userId }))(ellen, places, userId)
      patchEntity(ellen, ['DISCUSSION', places.chat], (patches) =>
        patches.removeByObject('members', { userId }),
      )
    },
    [...IN_DOCUMENTS, 'Is it dry?'],
  ],
  'the document has been deleted': [
    (ellen, places, userId) => {
      toDocuments(remove)(ellen, places, userId)
      patchEntity(ellen, ['DISCUSSION', places.chat], remove)
    },
    [...IN_DOCUMENTS, 'Is it dry?'],
  ],
}

const getOffers = ({ app }: SimulatedClient) =>
  app.alerts.map(({ message }) => message?.split('\n\n').sort())

/** Priya writes all that without a network, and Ellen is faster. */
const writeInVain =
  (change: Fate, lost: string[], isUnheard: boolean): Scenarios[string] =>
  async (world) => {
    const { ellen, priya, places } = await share(world)
    const expected = [[...lost].sort()]
    const priyaId = getUserId(priya)
    priya.setNetwork(false)
    write(priya, places)
    change(ellen, places, priyaId)
    await settle(world)
    if (isUnheard) {
      // The service's word gets lost among what a load of all data takes the place of.
      for (const name of [REAL_TIME, MESSAGES]) priya.network.faults.set(name, 'unsent')
      priya.setNetwork(true)
      await world.time.pass(10_000)
      world.publishNoise(priyaId, 80)
      priya.setNetwork(false)
      priya.network.calm()
    }
    priya.setNetwork(true)
    await world.time.pass(POLLING_PERIOD)
    await settle(world)
    assert.deepEqual([getOffers(priya), getOffers(ellen)], [expected, []])

    await restart(world, priya)
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), expected)
    priya.press('Copy text')
    await restart(world, priya)
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), [])
  }

/** Priya writes without a network, deletes some of it again, and others go on with the rest. */
const writeWithSuccess =
  (missed: number, isAnswerLost: boolean): Scenarios[string] =>
  async (world) => {
    const { ellen, priya, places } = await share(world)
    const { task, documents } = places
    const userId = getUserId(priya)
    const own = add(priya, 'PROJECT', { type: 'NORMAL', name: 'Own', ownerUserId: userId })
    const lonely = add(priya, 'TASK', { name: 'Lonely', projectId: own })
    const doomed = add(priya, 'TASK', { name: 'Doomed', projectId: documents.PROJECT })
    await settle(world)
    priya.setNetwork(false)
    write(priya, places)
    for (const id of [lonely, doomed]) comment(priya, ['TASK', id], 'Over soon')
    const _id = comment(priya, ['TASK', task], 'Taken back')
    patchEntity(priya, ['TASK', task], (patches) => patches.removeByObject('comments', { _id }))
    patchEntity(priya, ['TASK', doomed], remove)
    patchEntity(priya, ['PROJECT', own], remove)
    world.publishNoise(userId, missed)
    if (isAnswerLost) priya.network.faults.set(SYNC, 'unanswered')
    priya.setNetwork(true)
    await world.time.pass(5000)
    rename(ellen, task, 'Old oak')
    await world.time.pass(5000)
    priya.network.calm()
    await settle(world)
    await world.time.pass(MINUTE)
    assert.deepEqual([getOffers(priya), priya.app.Store.findKeys('draft:')], [[], []])
  }

const inVain: Scenarios = Object.fromEntries(
  Object.entries(fates).flatMap(([name, [change, lost]]) => [
    [`what was written offline can be copied when ${name}`, writeInVain(change, lost, false)],
    [
      `what was written offline can be copied when ${name}, also without the service's word`,
      writeInVain(change, lost, true),
    ],
  ]),
)

export const refusals: Scenarios = {
  'whoever invites more people than the service lets through is told so': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const projectId = add(ellen, 'PROJECT', { name: 'Fair', ownerUserId: getUserId(ellen) })
    const invite = (count: number) => {
      const emails = Array.from({ length: count }, (_, at) => `${count}-${at}@example.test`)
      getStore(ellen).queueCustomMessage({ messageType: 'ADD_CONTACTS', data: { emails } })
    }
    invite(40)
    await settle(world)
    assert.deepEqual(ellen.app.alerts, [])
    invite(11)
    invite(12)
    const strangers = Array.from({ length: 11 }, (_, at) => ({
      _id: `${at}`,
      email: `1-${at}@example.test`,
    }))
    const members = [{ _id: 'known', userId: getUserId(priya) }, ...strangers]
    const data = { projectId, members }
    getStore(ellen).queueCustomMessage({ messageType: 'ADD_PROJECT_MEMBERS', data })
    await settle(world)
    const [{ title, message = '' } = {}, ...others] = ellen.app.alerts
    assert.deepEqual([title, others], ['Too many invitations', []])
    // Where they were typed they may stand no more.
    assert.deepEqual(message.match(/\d+-\d+@/g)?.length, 34)
    // Who was known needn't wait.
    assert.equal(getStore(priya).getCollection('PROJECT').get(projectId)?.get('name'), 'Fair')
  },

  ...inVain,

  'nobody is offered what has arrived or what they have deleted': writeWithSuccess(0, false),
  'nobody is offered what has arrived or what they have deleted, also after a load of all data':
    writeWithSuccess(80, false),
  'nobody is offered what has arrived or what they have deleted, also without an answer':
    writeWithSuccess(0, true),
  'nobody is offered what has arrived or what they have deleted, also with both of these':
    writeWithSuccess(80, true),

  'nobody is offered what has arrived or what they have deleted, also after a start that loads everything':
    async (world) => {
      const { priya, places } = await share(world)
      const { task, documents } = places
      for (const name of [REAL_TIME, MESSAGES]) priya.network.faults.set(name, 'unsent')
      write(priya, places)
      const _id = comment(priya, ['TASK', task], 'Taken back')
      patchEntity(priya, ['TASK', task], (patches) => patches.removeByObject('comments', { _id }))
      const doomed = add(priya, 'TASK', { name: 'Doomed', projectId: documents.PROJECT })
      patchEntity(priya, ['TASK', doomed], remove)
      await world.time.pass(5000)
      world.publishNoise(getUserId(priya), 80)
      priya.kill()
      priya.network.calm()
      await restart(world, priya)
      await settle(world)
      await world.time.pass(MINUTE)
      assert.deepEqual([getOffers(priya), priya.app.Store.findKeys('draft:')], [[], []])
    },

  'what is refused later waits for the next dialog, and for its writer': async (world) => {
    const { ellen, priya, places } = await share(world)
    const { task } = places
    archive(ellen, places, getUserId(priya))
    rename(priya, task, 'Smoked')
    comment(priya, ['TASK', task], 'Too dark')
    await world.time.pass(MINUTE)
    for (const name of ['Limed', 'Limed oak']) {
      rename(priya, task, name)
      await world.time.pass(1000)
    }
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), [['Smoked', 'Too dark']])
    priya.press('Discard')
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), [['Limed oak']])

    await priya.revokeSignIn()
    priya.controller?.reInit()
    await world.time.runUntil(() => priya.isSignedOut)
    await signIn(world, priya, demoLogin)
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), [])
    priya.controller?.logout()
    await world.time.runUntil(() => priya.isSignedOut)
    await signIn(world, priya, secondLogin)
    await world.time.pass(MINUTE)
    assert.deepEqual(getOffers(priya), [['Limed oak']])
  },
}
