/*
 * Puts hundreds of changes in the way of a chat message and asserts that the message still reaches
 * the receiver in less than SOON simulated seconds. Each scenario builds a team, produces its own
 * kind of burst, and calls timeNews right after it without settling, because the wait for the
 * message is what is measured. The bursts are renames made through a client or raw updates
 * published by the service's side of the world. The first scenario also checks afterwards that the
 * receiver's copy is complete.
 */
import assert from 'node:assert/strict'
import type { Patch } from '../../src/entities/patchEngine'
import { compareCopies } from '../compare'
import type { SimulatedClient } from '../SimulatedClient'
import type { World } from '../World'
import {
  add,
  addCategories,
  findTask,
  getBoardId,
  getUserId,
  rename,
  type Scenarios,
  settle,
  startTeam,
} from './team'

const MANY = 300
const TASKS = Array.from({ length: MANY }, (_, at) => `Task ${at}`)

const update = (path: string, value: unknown): Patch => ({ op: 'UPDATE', path, value })

/** Ellen has a second device, on which she hasn't opened the board with all those tasks. */
async function startUnopened(world: World) {
  const { ellen, priya } = await startTeam(world)
  for (const name of TASKS) add(priya, name)
  await settle(world)
  const tablet = await world.addClient('Tablet')
  tablet.start()
  await settle(world)
  // Guards the premise: a tablet that already held all 300 tasks would no longer stand for a
  // device with an unopened board.
  assert.ok(getHeldTasks(tablet).length < MANY)
  return { ellen, priya, tablet }
}

const getHeldTasks = ({ entityManager }: SimulatedClient) =>
  entityManager?.getCollection('TASK').models ?? []

/** How long a chat message needs, in seconds. */
async function timeNews(world: World, from: SimulatedClient, to: SimulatedClient): Promise<number> {
  const userIds = [from, to].map(getUserId)
  const attributes = {
    discussionId: from.app.generateDiscussionUuid(userIds),
    type: 'USER',
    text: 'Hello',
    createdBy: userIds[0],
  }
  const message = from.entityManager?.addEntity({ entityType: 'DISCUSSION_MESSAGE', attributes })
  const start = world.time.now
  // Gives the message itself or undefined, so the wait below compares with undefined.
  const hasCome = () => to.entityManager?.getCollection('DISCUSSION_MESSAGE').get(message?.id)
  await world.time.runUntil(() => hasCome() !== undefined)
  // The clock counts milliseconds: 7500 of them give 7.5, which fails the limit of 5.
  return (world.time.now - start) / 1000
}

/** Longer than the network ever needs for three calls one after another. */
const SOON = 5

export const unopened: Scenarios = {
  'news come soon after many changes: of tasks on a board that is not open': async (world) => {
    const { priya, tablet } = await startUnopened(world)
    for (const name of TASKS) rename(priya, name, `New ${name}`)
    assert.ok((await timeNews(world, priya, tablet)) < SOON)
    await settle(world)
    const names = getHeldTasks(tablet).map((task) => task.get('name'))
    // The tablet held fewer than 300 tasks before, so all 300 new names can be there only if the
    // renames also brought the tasks it lacked.
    assert.equal(names.filter((name) => name.startsWith('New Task')).length, MANY)
    tablet.openBoard(getBoardId(tablet))
    await settle(world)
    assert.deepEqual(await compareCopies(tablet, [getBoardId(tablet)]), [])
  },

  'news come soon after many changes: one task through many categories': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const task = findTask(ellen, 'Oak')
    const ids = TASKS.map((_, at) => `none-${at}`)
    // The list has 301 patches in one message, and the last one leads back to the category the
    // task is in already.
    const patches = [...ids, task.get('groupId')].map((id) => update('/groupId', id))
    const data = { type: 'TASK', id: task.id, patches, version: task.getVersion() + 1 }
    world.publish(getUserId(ellen), 'UPDATE_ENTITY', data)
    assert.ok((await timeNews(world, priya, ellen)) < SOON)
  },

  'news come soon after many changes: categories in others of another board': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const ids = TASKS.map((_, at) => `category-${at}`)
    addCategories(ellen, Object.fromEntries(ids.map((id) => [id, null])))
    await settle(world)
    for (const id of ids) {
      const category = ellen.entityManager?.getCollection('GROUP').get(id)
      // A category that ellen doesn't hold counts as version 0, so its update is sent as version
      // 1.
      const version = (category?.getVersion() ?? 0) + 1
      const patches = [update('/parentId', `elsewhere-${id}`)]
      // Here the burst is 300 messages of one patch each, where the scenario before has one
      // message with many patches.
      world.publish(getUserId(ellen), 'UPDATE_ENTITY', { type: 'GROUP', id, patches, version })
    }
    assert.ok((await timeNews(world, priya, ellen)) < SOON)
  },
}
