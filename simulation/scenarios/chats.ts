import assert from 'node:assert/strict'
import { secondLogin } from '../../service/demoLogin'
import { DAY, MINUTE } from '../durations'
import { compareChats } from '../readChats'
import type { SimulatedClient } from '../SimulatedClient'
import { SYNC } from '../SimulatedNetwork'
import type { World } from '../World'
import { end, findEntity, getUserId, restart, type Scenarios, settle, startTeam } from './team'

async function startChat(world: World) {
  const { ellen, priya } = await startTeam(world)
  const chatId = ellen.app.generateDiscussionUuid([getUserId(ellen), getUserId(priya)])
  return { ellen, priya, chatId }
}

/** Priya's other device. */
async function startTablet(world: World): Promise<SimulatedClient> {
  const tablet = await world.addClient('Tablet', 0, secondLogin)
  tablet.start()
  await settle(world)
  return tablet
}

/** Ellen writes without a network, and Priya reads and writes on. */
async function crossMessages(
  world: World,
  { ellen, priya, chatId }: Awaited<ReturnType<typeof startChat>>,
): Promise<void> {
  ellen.setNetwork(false)
  write(ellen, chatId, 'Do not ship the chairs')
  await world.time.pass(MINUTE)
  write(priya, chatId, 'Shipping')
  read(priya, chatId)
  await settle(world)
}

/** Sends a message and gives its id. */
function write(client: SimulatedClient, chatId: string, text: string, createdAt?: string): string {
  const { entityManager } = client
  assert.ok(entityManager)
  const attributes = { discussionId: chatId, type: 'USER', text, createdBy: getUserId(client) }
  const time = createdAt ? { createdAt } : {}
  return entityManager.addEntity({
    entityType: 'DISCUSSION_MESSAGE',
    attributes: { ...attributes, ...time },
  }).id
}

/** What an open chat does with its newest message. */
function read({ entityManager }: SimulatedClient, chatId: string): void {
  const messages = entityManager?.getCollection('DISCUSSION_MESSAGE').filterByDiscussion(chatId)
  const newest = messages?.orderByCreatedAt().last()
  assert.ok(entityManager && newest)
  entityManager.user?.setLastSeenDiscussionMessageCreatedAt(
    entityManager,
    chatId,
    newest.get('createdAt'),
  )
}

const isUnread = (client: SimulatedClient, chatId: string): boolean => {
  assert.ok(client.entityManager)
  return findEntity(client, ['DISCUSSION', chatId]).hasUnreadMessages(client.entityManager)
}

async function expectWholeChats(world: World): Promise<void> {
  for (const client of world.clients) assert.deepEqual(await compareChats(world, client), [])
}

/** Ellen starts the app offline, writes, and is online again. */
const writeByWrongClock =
  (error: number, isNew: boolean): Scenarios[string] =>
  async (world) => {
    const { ellen, priya, chatId } = await startChat(world)
    if (!isNew) {
      await end(world, ellen)
      ellen.clockError = error
      await restart(world, ellen)
      await settle(world)
    }
    await end(world, ellen)
    ellen.clockError = error
    await restart(world, ellen, false)
    const id = write(ellen, chatId, 'Hello')
    read(ellen, chatId)
    const writtenAt = world.time.now
    ellen.setNetwork(true)
    await settle(world)
    const times = [ellen, priya].map(({ entityManager }) =>
      entityManager?.getCollection('DISCUSSION_MESSAGE').get(id)?.get('createdAt'),
    )
    assert.equal(times[0], times[1])
    // Nobody can tell an old message from one whose clock was behind.
    const lateness = Math.abs(Date.parse(times[0] ?? '') - writtenAt)
    assert.ok(lateness < MINUTE || (isNew && error < 0), times[0])
    assert.equal(isUnread(priya, chatId), true)

    read(priya, chatId)
    await world.time.pass(MINUTE)
    write(priya, chatId, 'Hello to you')
    await settle(world)
    assert.equal(isUnread(ellen, chatId), true)
    await expectWholeChats(world)
  }

/** Priya has read on, and misses so many other messages together with Ellen's. */
const writeLate =
  (missed: number, isClosed = false): Scenarios[string] =>
  async (world) => {
    const { ellen, priya, chatId } = await startChat(world)
    const priyaId = getUserId(priya)
    await crossMessages(world, { ellen, priya, chatId })
    assert.equal(isUnread(priya, chatId), false)
    priya.setNetwork(false)
    if (isClosed) await end(world, priya)
    ellen.setNetwork(true)
    await settle(world)
    world.publishNoise(priyaId, missed)
    if (isClosed) await restart(world, priya, true)
    else priya.setNetwork(true)
    await settle(world)
    assert.equal(isUnread(priya, chatId), true)
  }

export const chats: Scenarios = {
  'a chat in which one has written offline is whole after a load of all data': async (world) => {
    const { ellen, priya, chatId } = await startChat(world)
    ellen.setNetwork(false)
    write(ellen, chatId, 'A1')
    for (let i = 0; i < 90; i += 1) {
      await world.time.pass(MINUTE)
      write(priya, chatId, `P${i}`)
      if (i === 30) write(ellen, chatId, 'A2')
    }
    // All is loaded anew before the service hears of hers.
    ellen.network.faults.set(SYNC, 'unsent')
    ellen.setNetwork(true)
    await world.time.pass(10_000)
    ellen.network.calm()
    await settle(world)
    await expectWholeChats(world)
  },

  'a wrong clock hides no message of others: a day ahead': writeByWrongClock(DAY, false),
  'a wrong clock hides no message of others: a day behind': writeByWrongClock(-DAY, false),
  'a wrong clock hides no message of others: put a day ahead while the app was closed':
    writeByWrongClock(DAY, true),
  'a wrong clock hides no message of others: put a day back while the app was closed':
    writeByWrongClock(-DAY, true),

  'what was written offline is news to whoever has read on: at once': writeLate(0),
  'what was written offline is news to whoever has read on: in a load of all data': writeLate(80),
  'what was written offline is news to whoever has read on: at the next start': writeLate(80, true),

  'a message that crossed with one’s own is read on all devices once it is on one': async (
    world,
  ) => {
    const { ellen, priya, chatId } = await startChat(world)
    const tablet = await startTablet(world)
    ellen.setNetwork(false)
    write(ellen, chatId, 'Shall we ship?')
    await world.time.pass(500)
    write(priya, chatId, 'Any news?')
    read(priya, chatId)
    await world.time.pass(3000)
    ellen.setNetwork(true)
    await settle(world)
    const areUnread = () => [priya, tablet].map((client) => isUnread(client, chatId))
    assert.deepEqual(areUnread(), [true, true])
    const { app, entityManager } = priya
    const chat = findEntity(priya, ['DISCUSSION', chatId])
    assert.ok(entityManager)
    const late = app.getLateMessages(chat, entityManager).map(({ id }) => id)
    app.forgetLateMessages(chat, late, entityManager)
    await settle(world)
    assert.deepEqual(areUnread(), [false, false])
  },

  'a message stays unread when a device that was away tells what it had shown before': async (
    world,
  ) => {
    const { ellen, priya, chatId } = await startChat(world)
    const tablet = await startTablet(world)
    write(ellen, chatId, 'First')
    await settle(world)
    tablet.setNetwork(false)
    read(tablet, chatId)
    await world.time.pass(MINUTE)
    await crossMessages(world, { ellen, priya, chatId })
    for (const client of [ellen, tablet]) {
      client.setNetwork(true)
      await settle(world)
      assert.equal(isUnread(priya, chatId), true)
    }
  },

  'messages of one moment stand in one order everywhere': async (world) => {
    const { ellen, priya, chatId } = await startChat(world)
    const now = new Date(world.time.now).toISOString()
    for (let i = 0; i < 5; i += 1)
      for (const client of [ellen, priya]) write(client, chatId, 'x', now)
    await settle(world)
    await expectWholeChats(world)
  },
}
