import assert from 'node:assert/strict'
import { isDeepStrictEqual } from 'node:util'
import type { SimulatedClient } from '../SimulatedClient'
import { SYNC } from '../SimulatedNetwork'
import type { World } from '../World'
import {
  add,
  addCategories,
  batch,
  changeCategory,
  end,
  expectEverywhere,
  getBoardId,
  getTasks,
  getUserId,
  rename,
  restart,
  type Scenarios,
  settle,
  startTeam,
} from './team'

type Edit = (ellen: SimulatedClient, attempt: number) => void

/**
 * The power goes in the first change of the disk that the edit leads to, next time in the second,
 * and so on until one edit comes through. What was being written is there in part, or as a whole.
 */
const cutPowerEverywhere =
  (edit: Edit, isOnline: boolean): Scenarios[string] =>
  async (world) => {
    const { ellen } = await startTeam(world)
    let attempt = 0
    for (const writtenShare of [0, 0.5, 1]) {
      let hasDied = true
      for (let changes = 0; hasDied; changes += 1) {
        const before = getTasks(ellen)
        ellen.setNetwork(isOnline)
        await world.time.pass(1000)
        ellen.cutPowerAfter(changes, writtenShare)
        attempt += 1
        edit(ellen, attempt)
        const after = getTasks(ellen)
        await world.time.pass(2000)
        hasDied = !ellen.isRunning
        const isLost = (await ellen.getLostMessages()).length > 0
        ellen.forgetFaults()
        ellen.setNetwork(true)
        if (hasDied) await restart(world, ellen)
        await settle(world)
        const isNowhere = isLost && isDeepStrictEqual(getTasks(ellen), before)
        await expectEverywhere(world, isNowhere ? before : after)
      }
    }
  }

const addTask: Edit = (ellen, attempt) => add(ellen, `Beech ${attempt}`)

const renameTask: Edit = (ellen, attempt) => {
  const [first = ''] = getTasks(ellen)
  rename(ellen, first, `Oak ${attempt}`)
}

const renameAllTogether: Edit = (ellen, attempt) =>
  batch(ellen, (batchId) => {
    for (const task of getTasks(ellen)) {
      rename(ellen, task, `${task.split(' ')[0]} ${attempt}`, batchId)
    }
  })

/**
 * The power goes in each change of the disk that a move to another channel makes. The next start is
 * offline: it goes on from what the disk has of the channel and of the number applied last.
 */
const cutPowerInRegistration: Scenarios[string] = async (world) => {
  const { ellen, priya } = await startTeam(world)
  for (const writtenShare of [0, 0.4, 0.8, 1]) {
    let hasDied = true
    for (let changes = 0; hasDied; changes += 1) {
      // The old channel is further than the new one will be.
      for (let i = 0; i < 20; i += 1) rename(priya, 'Elm', 'Elm')
      await settle(world)
      ellen.cutPowerAfter(changes, writtenShare)
      ellen.controller?.reRegisterClient()
      await world.time.pass(5000)
      hasDied = !ellen.isRunning
      ellen.forgetFaults()
      if (hasDied) await restart(world, ellen, false)
      else ellen.controller?.reInit()
      ellen.setNetwork(true)
      await settle(world)
      const name = `Oak ${writtenShare} ${changes}`
      rename(priya, getTasks(priya)[0] ?? '', name)
      await expectEverywhere(world, [name, 'Ash', 'Elm'])
    }
  }
}

/** Begins a full reload: the client has missed too much. */
type Reload = (world: World, ellen: SimulatedClient) => Promise<void>

const reloadAtStart: Reload = async (_, ellen) => {
  ellen.network.faults.set(SYNC, 'unsent')
  ellen.network.isUp = true
  ellen.start()
}

const reloadAtWork: Reload = async (world, ellen) => {
  await restart(world, ellen, false)
  ellen.setNetwork(true)
}

/**
 * The power goes in each change of the disk that a full reload makes. The next start is offline, and
 * has all data, also what was never sent.
 */
const cutPowerInReload =
  (reload: Reload): Scenarios[string] =>
  async (world) => {
    const { ellen, priya } = await startTeam(world)
    addCategories(priya, { walls: null, doors: 'walls' })
    await settle(world)
    ellen.setNetwork(false)
    rename(ellen, 'Oak', 'Smoked oak')
    add(ellen, 'Beech')
    const userId = getUserId(ellen)
    await end(world, ellen)
    const files = await ellen.readDisk()
    // Whoever hears of it while at work writes something more by themselves.
    changeCategory(priya, 'walls', 'style', 'STYLE_7')
    let hasDied = true
    for (let changes = 0; hasDied; changes += 1) {
      await ellen.writeDisk(files)
      world.publishNoise(userId, 80)
      await reload(world, ellen)
      ellen.cutPowerAfter(changes, 0.5)
      await world.time.pass(10_000)
      hasDied = !ellen.isRunning
      await restart(world, ellen, false)
      assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Ash', 'Elm', 'Beech'])
      assert.ok(ellen.entityManager?.getCollection('PROJECT').get(getBoardId(ellen))?.loaded)
      await end(world, ellen)
    }
    ellen.network.faults.clear()
    await restart(world, ellen, true)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
  }

export const crashes: Scenarios = {
  'a crash in any write leaves an edit everywhere or nowhere: a new name': cutPowerEverywhere(
    renameTask,
    true,
  ),
  'a crash in any write leaves an edit everywhere or nowhere: a new task offline':
    cutPowerEverywhere(addTask, false),
  'a crash in any write leaves an edit everywhere or nowhere: three new names offline':
    cutPowerEverywhere(renameAllTogether, false),
  'a crash in any write of a new registration leaves a client that hears of others':
    cutPowerInRegistration,
  'a crash in any write of a full reload costs nothing, also without a connection: at the start':
    cutPowerInReload(reloadAtStart),
  'a crash in any write of a full reload costs nothing, also without a connection: at work':
    cutPowerInReload(reloadAtWork),
}
