import assert from 'node:assert/strict'
import { demoLogin } from '../../service/demoLogin'
import type { AnyPatchBuilder } from '../../src/entities/PatchBuilder'
import type { TaskModel } from '../../src/models/tasks/TaskModel'
import type { SimulatedClient } from '../SimulatedClient'
import { SYNC } from '../SimulatedNetwork'
import {
  add,
  change,
  expectEverywhere,
  findTask,
  getBoardId,
  getStore,
  getTasks,
  getUserId,
  patchEntity,
  remove,
  rename,
  restart,
  type Scenarios,
  settle,
  startTeam,
} from './team'

/** In characters: more than ordinary changes take, and less than `LONG_NOTES`. */
const UPLOAD_LIMIT = 50_000
const LONG_NOTES = 'x'.repeat(100_000)

const FAILURE = { status: 500, text: '' }

const patchBoard = (client: SimulatedClient, build: (patches: AnyPatchBuilder) => void): void =>
  patchEntity(client, ['PROJECT', getBoardId(client)], build)

export const queue: Scenarios = {
  'a batch that is too large arrives in parts, and a reload goes on behind it': async (world) => {
    const { ellen, priya } = await startTeam(world)
    ellen.network.largestUpload = UPLOAD_LIMIT
    ellen.setNetwork(false)
    for (let i = 0; i < 400; i += 1) rename(ellen, getTasks(ellen)[0] ?? '', `Oak ${i}`)
    ellen.setNetwork(true)
    ellen.controller?.reInit()
    await world.time.pass(60_000)
    add(priya, 'Beech')
    await expectEverywhere(world, ['Oak 399', 'Ash', 'Elm', 'Beech'])
  },

  'a change that is too large by itself stays here, is named, and holds up nothing else': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    ellen.network.largestUpload = UPLOAD_LIMIT
    change(ellen, 'Oak', 'notes', LONG_NOTES)
    rename(ellen, 'Ash', 'Old ash')
    await world.time.pass(5000)
    rename(ellen, 'Oak', 'Smoked oak')
    ellen.controller?.reInit()
    await world.time.pass(20_000)
    assert.deepEqual(getTasks(priya), ['Oak', 'Old ash', 'Elm'])
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Old ash', 'Elm'])
    const [alert, ...others] = ellen.app.alerts
    assert.match(alert?.message ?? '', /“Oak”/)
    assert.deepEqual(others, [])
    ellen.controller?.logout()
    ellen.press('Cancel')

    ellen.network.calm()
    await restart(world, ellen)
    await expectEverywhere(world, ['Smoked oak', 'Old ash', 'Elm'])
  },

  'a change that is too large waits no longer once it is made shorter, or its task is gone': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    ellen.network.largestUpload = UPLOAD_LIMIT
    for (const name of ['Oak', 'Ash', 'Elm']) change(ellen, name, 'notes', LONG_NOTES)
    await world.time.pass(5000)
    assert.equal(ellen.app.alerts.length, 3)
    rename(ellen, 'Oak', 'Smoked oak')
    await world.time.pass(5000)
    assert.deepEqual(getTasks(priya), ['Oak', 'Ash', 'Elm'])
    change(ellen, 'Smoked oak', 'notes', 'short')
    remove(priya, 'Ash')
    remove(ellen, 'Elm')
    await world.time.pass(10_000)
    assert.deepEqual(getTasks(priya), ['Smoked oak', 'Elm'])
    assert.equal(findTask(priya, 'Smoked oak').get('notes'), 'short')

    await restart(world, ellen)
    await expectEverywhere(world, ['Smoked oak'])
    // Nobody wants the words back that they have deleted themself.
    assert.deepEqual([ellen.shows('Copy text'), ellen.app.alerts.length], [true, 1])
    assert.deepEqual(ellen.controller?.outboundMessageManager?.messageQueue, [])
  },

  'a change that is too large outlives a sign-in that has ended': async (world) => {
    const { ellen, priya } = await startTeam(world)
    ellen.network.largestUpload = UPLOAD_LIMIT
    change(ellen, 'Oak', 'notes', LONG_NOTES)
    await world.time.pass(5000)
    rename(ellen, 'Oak', 'Smoked oak')
    ellen.controller?.logout(true)
    await world.time.runUntil(() => ellen.entityManager === null)
    await world.time.pass(5000)
    ellen.signIn(await world.signIn(demoLogin))
    await world.time.runUntil(() => ellen.entityManager !== null)
    await world.time.pass(10_000)
    ellen.openBoard(getBoardId(ellen))
    await world.time.pass(10_000)
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Ash', 'Elm'])
    assert.equal(findTask(ellen, 'Smoked oak').get('notes'), LONG_NOTES)
    rename(priya, 'Oak', 'Burr oak')
    await world.time.pass(10_000)

    ellen.network.calm()
    await restart(world, ellen)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
    assert.equal(findTask(priya, 'Smoked oak').get('notes'), LONG_NOTES)
  },

  'what one goes on with right after the service has failed finds what it builds on': async (
    world,
  ) => {
    const { ellen } = await startTeam(world)
    const setArchived = (isArchived: boolean) =>
      patchBoard(ellen, (patches) => patches.update('archived', isArchived))
    setArchived(true)
    await settle(world)
    ellen.network.faults.set(SYNC, FAILURE)
    setArchived(false)
    await world.time.pass(10_000)
    ellen.network.calm()
    await world.time.pass(500)
    add(ellen, 'Beech')
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm', 'Beech'])
  },

  'a date that was added while the service failed arrives before its reminder': async (world) => {
    const { ellen } = await startTeam(world)
    const oak = findTask(ellen, 'Oak') as TaskModel
    const { outboundMessageManager } = ellen.controller ?? {}
    ellen.network.faults.set(SYNC, FAILURE)
    const startAt = { date: '2026-03-06T10:00:00.000Z', hasTime: true }
    oak.addImportantDate({ entityManager: getStore(ellen), attributes: { startAt, notes: 'Fair' } })
    await world.time.runUntil(
      () => outboundMessageManager?.countSendableMessages(getUserId(ellen)) !== 2,
    )
    ellen.network.calm()
    await settle(world)
    for (const client of world.clients) {
      assert.equal((findTask(client, 'Oak') as TaskModel).get('importantDates')?.length, 1)
    }
  },

  'a change for which the disk had no room is written as soon as there is some': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.setNetwork(false)
    ellen.fullFiles = /OUTBOUND/
    rename(ellen, 'Oak', 'Smoked oak')
    await world.time.pass(100)
    ellen.fullFiles = null
    await world.time.pass(10_000)
    await restart(world, ellen, true)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },

  'who is assigned offline, and leaves the board and comes back meanwhile, stays assigned': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    const tablet = await world.addClient('Tablet')
    tablet.start()
    await settle(world)
    const userId = getUserId(priya)
    ellen.setNetwork(false)
    const assigned = { userId, byUserId: getUserId(ellen), addedAt: '2026-01-05T09:00:00.000Z' }
    change(ellen, 'Oak', 'assigned', [assigned])
    patchBoard(tablet, (patches) => patches.removeByObject('members', { userId }))
    await settle(world)
    const members = [{ _id: tablet.newId(), userId }]
    const data = { projectId: getBoardId(tablet), members }
    tablet.entityManager?.queueCustomMessage({ messageType: 'ADD_PROJECT_MEMBERS', data })
    await settle(world)

    ellen.setNetwork(true)
    await settle(world)
    for (const client of [tablet, priya]) client.openBoard(getBoardId(client))
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
    assert.deepEqual(findTask(ellen, 'Oak').get('assigned'), [assigned])
  },
}
