import assert from 'node:assert/strict'
import { demoLogin } from '../../service/demoLogin'
import type { EntityAttributes } from '../../src/entities/BaseModel'
import { INIT, REAL_TIME, SYNC } from '../SimulatedNetwork'
import {
  add,
  change,
  comment,
  expectEverywhere,
  findTask,
  getBoardId,
  getTasks,
  rename,
  restart,
  type Scenarios,
  startTeam,
} from './team'

export const sending: Scenarios = {
  'changes whose answer was lost are sent again, and nothing is doubled': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const { network } = ellen
    const before = network.count(SYNC)
    network.faults.set(SYNC, 'unanswered').set(REAL_TIME, 'unsent')
    add(ellen, 'Beech')
    comment(ellen, 'Oak', 'From the north side')
    await world.time.runUntil(() => network.count(SYNC) >= before + 3)

    network.faults.clear()
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm', 'Beech'])
    for (const client of [ellen, priya]) {
      assert.equal((findTask(client, 'Oak').get('comments') as unknown[]).length, 1)
    }
  },

  'a change that the service refuses takes none of its neighbours along': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    change(ellen, 'Ash', 'createdBy', 'somebody else')
    add(ellen, 'Beech')
    ellen.setNetwork(true)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
  },

  'what the service refuses to delete comes back, also when the app ends right after that': async (
    world,
  ) => {
    const { ellen } = await startTeam(world)
    for (const isLoading of [false, true]) {
      if (isLoading) {
        ellen.network.faults.set(INIT, 10_000)
        ellen.controller?.reInit()
        await world.time.pass(1000)
      }
      const patches = new ellen.app.PatchBuilder<EntityAttributes>()
        .update('createdBy', 'somebody else')
        .update('deleted', true)
        .getPatches()
      ellen.entityManager?.updateEntity({ entity: findTask(ellen, 'Ash'), patches })
      await world.time.runUntil(() => ellen.isSettled())
      assert.deepEqual(getTasks(ellen), ['Oak', 'Elm'])
      ellen.network.faults.clear()
      await restart(world, ellen)
      await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
    }
  },

  'a change that is sent while its board is being fetched stays on the screen': async (world) => {
    const { ellen } = await startTeam(world)
    const { network } = ellen
    const boardId = getBoardId(ellen)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    await ellen.revokeSignIn()
    ellen.setNetwork(true)
    await world.time.runUntil(() => ellen.isSignedOut)

    network.faults.set(SYNC, 'unsent').set(`GET /api/v2/projects/${boardId}`, 30_000)
    ellen.signIn(await world.signIn(demoLogin))
    await world.time.runUntil(() => ellen.entityManager !== null)
    ellen.openBoard(boardId)
    await world.time.pass(1000)
    network.faults.delete(SYNC)
    await world.time.pass(60_000)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },
}
