import assert from 'node:assert/strict'
import type { SimulatedClient } from '../SimulatedClient'
import { INIT, SYNC } from '../SimulatedNetwork'
import {
  add,
  change,
  comment,
  end,
  expectEverywhere,
  findTask,
  getTasks,
  getUserId,
  rename,
  restart,
  type Scenarios,
  settle,
  startTeam,
} from './team'

/** Dismisses what is new about a task. */
function dismiss({ entityManager }: SimulatedClient, task: string): void {
  const patches = entityManager?.createPatchBuilder().update('dismissed', true).getPatches() ?? []
  const news = entityManager?.getCollection('NOTIFICATION').filterByNew().models ?? []
  for (const entity of news) {
    if (entity.get('text')?.includes(task)) entityManager?.updateEntity({ entity, patches })
  }
}

export const offline: Scenarios = {
  'offline work outlives a full reload at the next start and is sent once': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    add(ellen, 'Beech')
    world.publishNoise(getUserId(ellen), 80)
    const { network } = ellen
    const [loads, deliveries] = [network.count(INIT), network.count(SYNC)]

    network.faults.set(SYNC, 'unsent')
    await restart(world, ellen, true)
    assert.equal(network.count(INIT), loads + 1)
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Ash', 'Elm', 'Beech'])

    network.faults.clear()
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
    await restart(world, ellen)
    assert.deepEqual(ellen.controller?.outboundMessageManager?.messageQueue, [])
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
    assert.equal(network.count(SYNC), deliveries + 1)
  },

  'a dismissal without a network hides nothing that has come since': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const getNotifications = () => ellen.entityManager?.getCollection('NOTIFICATION')
    const findNews = () => {
      const { id } = findTask(ellen, 'Oak')
      const news = getNotifications()?.filterByTaskId(id).filterByNew().models ?? []
      return news.map((each) => each.get('data').taskFeedItems?.length)
    }
    change(ellen, 'Oak', 'followers', [{ userId: getUserId(ellen) }])
    await settle(world)
    comment(priya, 'Oak', 'Too dark')
    await settle(world)
    const count = getNotifications()?.getUndismissedCount() ?? 0
    assert.deepEqual(findNews(), [1])
    for (const isRestarted of [false, true]) {
      ellen.setNetwork(false)
      const before = findNews()
      dismiss(ellen, 'Oak')
      assert.deepEqual(findNews(), [])
      await world.time.pass(60_000)
      comment(priya, 'Oak', 'Much too dark')
      await world.time.pass(60_000)
      if (isRestarted) await restart(world, ellen)
      ellen.setNetwork(true)
      await world.time.pass(60_000)
      await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
      assert.deepEqual(findNews(), [Number(before[0]) + 1])
      assert.equal(getNotifications()?.getUndismissedCount(), count)
    }
    dismiss(ellen, 'Oak')
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
    assert.deepEqual(findNews(), [])
  },

  'a copy that a crash has damaged can be used offline, and the next contact mends it': async (
    world,
  ) => {
    const { ellen } = await startTeam(world)
    const ash = findTask(ellen, 'Ash').id
    // The app dies in the middle of a change of its databases.
    ellen.app.Store.beginDbUpdate()
    await end(world, ellen)
    const files = await ellen.readDisk()
    await ellen.writeDisk({ 'TASK.db': `${files['TASK.db']}["remove","${ash}"]\n` })

    await restart(world, ellen, false)
    await restart(world, ellen)
    rename(ellen, 'Oak', 'Smoked oak')
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Elm'])

    ellen.setNetwork(true)
    await world.time.pass(60_000)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },
}
