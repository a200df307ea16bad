import { Chance } from './Chance'
import { compareCopies, compareTraces } from './compare'
import { edit, type History } from './edits'
import type { SimulatedClient } from './SimulatedClient'
import type { World } from './World'

const STEPS = 80
const DAY = 86_400_000
const SETTLE_LIMIT = 4 * 3_600_000

/** A board that all clients share; made by the first, who invites the others. */
async function createBoard(
  world: World,
  owner: SimulatedClient,
  emails: string[],
): Promise<string> {
  const { entityManager } = owner
  const ownerUserId = entityManager?.user?.id
  if (!entityManager || !ownerUserId) throw new Error('The owner is not signed in')
  const member = { _id: owner.newId(), userId: ownerUserId, permissionGroup: 'ADMIN' }
  const createdAt = owner.app.ServerTime.timestamp()
  const stamps = { createdBy: ownerUserId, lastUpdatedBy: ownerUserId, createdAt }
  const attributes = {
    ...{ ...stamps, lastUpdatedAt: createdAt, name: 'Shared', ownerUserId, members: [member] },
  }
  const permissions = owner.app.getDefaultPermissions(entityManager.user, 'PROJECT', attributes)
  const board = entityManager.addEntity({
    entityType: 'PROJECT',
    attributes: { ...attributes, permissions },
  })
  const invite = (email: string) => {
    return { _id: owner.newId(), userId: null, email, fullname: email, permissionGroup: 'DEFAULT' }
  }
  const data = { projectId: board.id, members: emails.map(invite) }
  entityManager.queueCustomMessage({ messageType: 'ADD_PROJECT_MEMBERS', data })
  const isShared = () =>
    world.clients.every((client) =>
      Boolean(client.entityManager?.getCollection('PROJECT')?.get(board.id)),
    )
  await world.time.runUntil(isShared)
  return board.id
}

function disturb(client: SimulatedClient, chance: Chance): void {
  const { network } = client
  const what = chance.below(9)
  if (what < 2) client.setNetwork(false)
  else if (what < 4) client.setNetwork(true)
  else if (what === 4) network.loss = chance.pick([0, 0.1, 0.4])
  else if (what === 5) client.kill()
  else if (what === 6) client.cutPowerSoon()
  else if (what === 7) client.failNextWrite()
  else client.controller?.checkSequenceNumber()
}

async function restart(client: SimulatedClient, lostMessageIds: Set<string>): Promise<void> {
  for (const id of await client.getLostMessageIds()) lostMessageIds.add(id)
  client.start()
}

/** Everybody is online and running again, and all that was under way has come to its end. */
async function settle(world: World, lostMessageIds: Set<string>): Promise<void> {
  for (const client of world.clients) {
    client.network.loss = 0
    client.forgetFaults()
    client.setNetwork(true)
    if (!client.isRunning) await restart(client, lostMessageIds)
  }
  const { time, clients } = world
  let quietRounds = 0
  for (let i = 0; i < 20 && quietRounds < 2; i += 1) {
    await time.pass(30_000)
    await time.runUntil(() => clients.every((client) => client.isSettled()), SETTLE_LIMIT)
    const upToDate = await Promise.all(clients.map((client) => client.isUpToDate()))
    quietRounds = upToDate.every(Boolean) ? quietRounds + 1 : 0
  }
  if (quietRounds < 2) throw new Error('The clients never come to rest')
}

/**
 * Clients edit one board at the same time while their networks fail and their processes die. Gives
 * what is wrong in the end: nothing, when all copies are equal and no change is lost or doubled.
 */
export async function runSeed(world: World): Promise<string[]> {
  const chance = new Chance(world.seed + 1_000_000)
  await world.start()
  const owner = await world.addClient('one')
  // Somebody's device is a day ahead.
  await world.addPerson('Two', 'two@simulated.test', chance.pick([0, DAY]))
  await world.addClient('three')
  for (const client of world.clients) client.start()
  await world.time.runUntil(() => world.clients.every((client) => client.isSettled()))
  const projectId = await createBoard(world, owner, ['two@simulated.test'])

  const history: History = { traces: [], removedTaskIds: new Set() }
  const lostMessageIds = new Set<string>()
  for (let step = 0; step < STEPS; step += 1) {
    const client = chance.pick(world.clients)
    if (!client.isRunning) await restart(client, lostMessageIds)
    else if (chance.happens(0.15)) disturb(client, chance)
    else edit(client, chance, projectId, history)
    await world.time.pass(chance.pick([0, 0, 5, 50, 500, 5000, 60_000]))
  }
  await settle(world, lostMessageIds)
  for (const client of world.clients) client.openBoard(projectId)
  await settle(world, lostMessageIds)
  const copies = await Promise.all(world.clients.map((client) => compareCopies(client, projectId)))
  const missed = await compareTraces(owner, projectId, history, lostMessageIds)
  return [...copies.flat(), ...missed]
}
