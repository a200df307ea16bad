import assert from 'node:assert/strict'
import { demoLogin } from '../../service/demoLogin'
import type { SimulatedClient } from '../SimulatedClient'
import type { World } from '../World'
import {
  expectEverywhere,
  getTasks,
  rename,
  restart,
  type Scenarios,
  settle,
  signIn,
  startTeam,
} from './team'

/** Loads all data anew, and goes so many steps on from the service's answer. Tells whether it still goes on. */
async function load(world: World, ellen: SimulatedClient, steps: number): Promise<boolean> {
  const { controller } = ellen
  assert.ok(controller)
  controller.reInit()
  await world.time.runUntil(() => controller.apiInitRequest !== null)
  await world.time.runUntil(() => controller.apiInitRequest === null)
  let left = steps
  await world.time.runUntil(() => {
    left -= 1
    return left < 0
  })
  return ellen.app.Store.read('dbUpdateInProgress') === true
}

type Event = (world: World, ellen: SimulatedClient) => void | Promise<void>

/** Lets it happen at each moment of a load, one after the other. */
const duringLoads =
  (happen: Event): Scenarios[string] =>
  async (world) => {
    const { ellen, priya } = await startTeam(world)
    let name = 'Oak'
    for (let step = 0, isLoading = true; isLoading; step += 1) {
      rename(priya, name, `Oak ${step}`)
      name = `Oak ${step}`
      isLoading = await load(world, ellen, step)
      // The store is never seen half full.
      assert.equal(getTasks(ellen).length, 3)
      await happen(world, ellen)
      await settle(world)
      await expectEverywhere(world, [name, 'Ash', getTasks(priya)[2] ?? ''])
    }
  }

export const loads: Scenarios = {
  'at each moment of a load: the user edits': duringLoads((world, ellen) => {
    rename(ellen, getTasks(ellen)[2] ?? '', `Elm ${world.time.now}`)
  }),

  'at each moment of a load: the app ends': duringLoads(async (world, ellen) => {
    ellen.kill()
    await restart(world, ellen)
  }),

  'at each moment of a load: another one is asked for': duringLoads((_, ellen) => {
    ellen.controller?.reInit()
  }),

  'at each moment of a load: the user signs out': duringLoads(async (world, ellen) => {
    ellen.controller?.logout(true)
    await world.time.runUntil(() => ellen.isSignedOut)
    assert.equal(ellen.entityManager, null)
    await signIn(world, ellen, demoLogin)
  }),

  'whoever has invited somebody hears the answer once that person is there, also during a load':
    async (world) => {
      const { ellen } = await startTeam(world)
      const { entityManager: store } = ellen
      assert.ok(store)
      const email = 'newcomer@tovra.test'
      let isThere: boolean | undefined
      store.queueCustomMessage({
        messageType: 'ADD_CONTACTS',
        data: { emails: [email] },
        processedCallback() {
          isThere = store.getCollection('USER').getByEmail(email) !== undefined
        },
      })
      ellen.controller?.reInit()
      await settle(world)
      assert.equal(isThere, true)
    },
}
