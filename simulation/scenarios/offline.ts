import assert from 'node:assert/strict'
import {
  add,
  end,
  expectEverywhere,
  findTask,
  getTasks,
  getUserId,
  rename,
  restart,
  type Scenarios,
  startTeam,
} from './team'

const INIT = 'GET /api/v2/init'
const SYNC = 'POST /api/v2/sync'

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
