/*
 * Plays through slow, silent, lost and cut-off contact between the app and its service, and checks
 * that the app stays usable meanwhile and that the copies agree in the end. Each scenario starts a
 * team whose tasks are Oak, Ash and Elm, sets faults by call name on a client's network, lets
 * simulated time pass and then clears the faults. The order matters: a fault has to be set before
 * the start or change that should meet it. Assertions made before the faults are cleared show what
 * a user sees during the trouble, and those made after show the recovery.
 */
import assert from 'node:assert/strict'
import { demoLogin } from '../../service/demoLogin'
import { DAY, HOUR, MINUTE } from '../durations'
import type { SimulatedClient } from '../SimulatedClient'
import { type CallFault, INIT, MESSAGES, REAL_TIME, REGISTER, SYNC } from '../SimulatedNetwork'
import type { World } from '../World'
import {
  add,
  end,
  expectEverywhere,
  findTask,
  getTasks,
  POLLING_PERIOD,
  rename,
  restart,
  type Scenarios,
  settle,
  signIn,
  startTeam,
} from './team'

const LOGOUT = 'POST /auth/logout'
const CALLS = [REGISTER, INIT, SYNC, MESSAGES, LOGOUT, 'GET /api/v2/time', 'DELETE /api/v2/client']

/** The calls arrive, but neither an answer nor an error comes back. */
function swallow({ network }: SimulatedClient, names: readonly string[] = CALLS): void {
  // A number as a fault holds the answer back for that many milliseconds. A year is longer than
  // any scenario here runs, so the answer never comes in time.
  for (const name of names) network.faults.set(name, 365 * DAY)
  // The live connection fails whatever names were passed, so no news can slip in beside the
  // swallowed calls.
  network.faults.set(REAL_TIME, 'unsent')
}

async function startIn(world: World, client: SimulatedClient, limit: number): Promise<void> {
  client.start()
  // The client counts as started once it has an entityManager, which says nothing about whether
  // the service has answered.
  await world.time.runUntil(() => client.entityManager !== null, limit)
}

async function isEnded(world: World, authToken: string): Promise<boolean> {
  const headers = { 'X-Auth-Token': authToken }
  const url = 'http://localhost/api/v2/init'
  // Asks the service directly, so the faults of a client's network don't matter. Only a 401 means
  // ended; no answer at all gives false.
  return (await world.answer({ method: 'GET', url, headers, body: '' }))?.status === 401
}

/**
 * The app ends in the first change of the disk that a sign-out makes, next time in the second, and so
 * on. Whoever was signed out leaves nothing behind but changes that are kept for their next sign-in.
 */
const cutOffSignOut =
  (isForced: boolean): Scenarios[string] =>
  async (world) => {
    const { ellen } = await startTeam(world)
    let hasDied = true
    let finished = 0
    // Round 0 cuts the power at the first change of the disk, round 1 at the second. The loop
    // stops after the first round in which the sign-out gets through alive, so it needs no fixed
    // number of changes.
    for (let changes = 0; hasDied; changes += 1) {
      // Read before the sign-out, since the token is needed afterwards to ask the service whether
      // the session has ended.
      const { authToken } = ellen.controller?.service ?? {}
      assert.ok(authToken)
      // Without a network the rename can't be sent, so there is an unsent change for the sign-out
      // to discard or keep.
      ellen.setNetwork(false)
      rename(ellen, 'Oak', 'Smoked oak')
      await world.time.pass(1000)
      ellen.cutPowerAfter(changes, 0)
      ellen.controller?.logout(isForced)
      // Only the sign-out that isn't forced asks about unsent changes and needs an answer.
      if (!isForced) ellen.press('Discard Changes')
      await world.time.pass(5000)
      hasDied = !ellen.isRunning
      if (hasDied) ellen.start()
      await world.time.pass(10_000)
      // A cut that comes early enough may leave the user signed in after the restart. Both
      // outcomes are allowed, but everything below has to fit the one that happened.
      const { isSignedOut } = ellen
      if (isSignedOut) {
        finished += 1
        await end(world, ellen)
        // The queue is taken out because it alone may still hold names of tasks. The other files
        // are searched together for any trace of them.
        const { 'OUTBOUND_MESSAGES.db': queue, ...others } = await ellen.readDisk()
        assert.doesNotMatch(Object.values(others).join(), /Ash|Oak|oak/, `After ${changes} changes`)
        // The comparison is strict, so the queue's file has to exist in both cases: a missing one
        // would give undefined, not false.
        assert.equal(queue?.includes('Smoked oak'), isForced)
        ellen.network.isUp = true
        ellen.start()
        await world.time.pass(10_000)
        await signIn(world, ellen, demoLogin)
      }
      ellen.setNetwork(true)
      // The old name survives only if the sign-out went through and discarded the change. A kept
      // change arrives after the next sign-in, and that of a user who stayed signed in arrives
      // with the network.
      await expectEverywhere(world, [isSignedOut && !isForced ? 'Oak' : 'Smoked oak', 'Ash', 'Elm'])
      // The service must have ended the session exactly when the client is signed out, or one side
      // would believe in a sign-in that the other has dropped.
      assert.equal(await isEnded(world, authToken), isSignedOut, `After ${changes} changes`)
      // Puts the first name back, whichever it is now, so that the next round starts from the same
      // tasks.
      rename(ellen, getTasks(ellen)[0] ?? '', 'Oak')
      await settle(world)
    }
    // Keeps the loop from passing without having tested much: more than five rounds must have
    // ended signed out.
    assert.ok(finished > 5)
  }

export const waiting: Scenarios = {
  'a start with data on the device waits half a second for a service that never answers': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    await end(world, ellen)
    // Set between the end and the start, so that the very first calls of the new start already get
    // no answer.
    swallow(ellen)
    await startIn(world, ellen, 1000)
    rename(ellen, 'Oak', 'Smoked oak')
    add(priya, 'Beech')
    await world.time.pass(HOUR)
    // After an hour ellen sees her own change but not Beech, which proves that nothing got
    // through.
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Ash', 'Elm'])

    ellen.network.faults.clear()
    await world.time.pass(2 * POLLING_PERIOD)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
  },

  'a late answer that asks for a reload gets it behind the open app': async (world) => {
    const { ellen, priya } = await startTeam(world)
    await end(world, ellen)
    // Renames to the same name leave nothing to see but put ellen, who isn't running, 81 renames
    // behind together with the next one.
    for (let i = 0; i < 80; i += 1) rename(priya, 'Oak', 'Oak')
    rename(priya, 'Oak', 'Smoked oak')
    await world.time.pass(MINUTE)
    const loads = ellen.network.count(INIT)
    // The answer to the registration takes 20 seconds, while the app has to open within one. It
    // therefore opens with the old name from the disk.
    ellen.network.faults.set(REGISTER, 20_000)
    ellen.network.faults.set(MESSAGES, 'unsent')
    await startIn(world, ellen, 1000)
    assert.deepEqual(getTasks(ellen), ['Oak', 'Ash', 'Elm'])
    await world.time.pass(5000)
    ellen.network.faults.clear()
    // With the 5 seconds before, this reaches 25 seconds after the opening and so passes the delay
    // of 20.
    await world.time.pass(20_000)
    // One more load, not two: the late answer must not set off a second one.
    assert.equal(ellen.network.count(INIT), loads + 1)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },

  'a start that has to load anew shows what it has when the load takes its time': async (world) => {
    const { ellen } = await startTeam(world)
    // The next start doesn't trust its data.
    ellen.app.Store.beginDbUpdate()
    await end(world, ellen)
    ellen.network.faults.set(INIT, 30_000)
    // The load needs 30 seconds but the app gets only 6, so it has to open with the data it has.
    await startIn(world, ellen, 6000)
    // The change falls into the time of the running load, whose result must not undo it.
    rename(ellen, 'Oak', 'Smoked oak')
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm'])
  },

  'a swallowed call ends after a minute, and what it was for is done by the next': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    swallow(ellen, [SYNC, MESSAGES])
    rename(ellen, 'Oak', 'Smoked oak')
    add(priya, 'Beech')
    await world.time.pass(POLLING_PERIOD)
    ellen.network.faults.clear()
    await world.time.pass(2 * POLLING_PERIOD)
    await expectEverywhere(world, ['Smoked oak', 'Ash', 'Elm', 'Beech'])
  },

  'who signs out waits for nobody, and the service hears of it at the next contact': async (
    world,
  ) => {
    const { ellen } = await startTeam(world)
    const { authToken } = ellen.controller?.service ?? {}
    assert.ok(authToken)
    // The service never receives this call, so the session there outlives the sign-out on the
    // device.
    ellen.network.faults.set(LOGOUT, 'unsent')
    ellen.controller?.logout()
    await world.time.runUntil(() => ellen.isSignedOut, 5000)
    await end(world, ellen)
    assert.equal(await isEnded(world, authToken), false)

    ellen.network.faults.clear()
    ellen.start()
    await world.time.pass(10_000)
    // The start alone has delivered the sign-out, as nobody has signed in again yet.
    assert.equal(await isEnded(world, authToken), true)
    await signIn(world, ellen, demoLogin)
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm'])
  },

  'a sign-out that is cut off is finished by the next start: with discarded changes':
    cutOffSignOut(false),
  'a sign-out that is cut off is finished by the next start: with kept changes':
    cutOffSignOut(true),

  'a client whose registration got no answer hears of others again with the next poll': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    priya.setNetwork(false)
    for (let i = 0; i < 80; i += 1) rename(ellen, 'Oak', 'Oak')
    add(ellen, 'Beech')
    await world.time.pass(5000)
    // Unlike an unsent call, an unanswered one reaches the service. The service may know the
    // client again while the client can't tell.
    priya.network.faults.set(REGISTER, 'unanswered')
    priya.setNetwork(true)
    await world.time.pass(3000)
    priya.network.faults.clear()
    await world.time.pass(POLLING_PERIOD + MINUTE)
    assert.deepEqual(getTasks(priya), ['Oak', 'Ash', 'Elm', 'Beech'])
    await expectEverywhere(world, ['Oak', 'Ash', 'Elm', 'Beech'])
  },

  'a client that was forgotten hears of others soon, though nobody answers as it registers again':
    async (world) => {
      const { ellen, priya } = await startTeam(world)
      // Three ways to get no answer, then two answers that are no use: a success with an empty
      // body and an error of the service.
      const faults: CallFault[] = [
        'unsent',
        'unanswered',
        'hanging',
        () => ({ status: 200, text: '' }),
        () => ({ status: 500, text: '' }),
      ]
      for (const [at, fault] of faults.entries()) {
        // The service forgets priya while her app goes on running, and the next contact makes the
        // app find out.
        await priya.unregister()
        priya.network.faults.set(REGISTER, fault)
        priya.controller?.checkSequenceNumber()
        // It is asked again, in vain.
        await world.time.pass(2 * MINUTE)
        priya.network.faults.clear()
        // The first task carries the name of the round before: Oak, then Oak 0, then Oak 1.
        rename(ellen, getTasks(ellen)[0] ?? '', `Oak ${at}`)
        rename(priya, 'Elm', 'Elm')
        await world.time.pass(1.5 * MINUTE)
        assert.deepEqual(getTasks(priya), [`Oak ${at}`, 'Ash', 'Elm'], `Fault ${at}`)
        assert.ok(priya.isSettled(), `Fault ${at}`)
      }
      await expectEverywhere(world, [`Oak ${faults.length - 1}`, 'Ash', 'Elm'])
    },

  'a service out of reach is noticed without a report, asked ever less, and found again by what happens next':
    async (world) => {
      const { ellen, priya } = await startTeam(world)
      const { faults } = ellen.network
      // Three signs of a way back: a check by the app, a change of the user's own, and a change by
      // somebody else that arrives over the live connection.
      const signs = [
        () => ellen.controller?.checkSequenceNumber(),
        () => rename(ellen, 'Ash', 'Old ash'),
        () => {
          faults.clear()
          rename(priya, 'Elm', 'Old elm')
        },
      ]
      for (const [at, follow] of signs.entries()) {
        for (const name of [...CALLS, REAL_TIME]) faults.set(name, 'unsent')
        // Only what arrives is counted.
        faults.set(MESSAGES, 'unanswered')
        rename(ellen, getTasks(ellen)[0] ?? '', `Oak ${at}`)
        await world.time.pass(MINUTE)
        assert.equal(ellen.controller?.isOnline, false)
        // Counted only after the first minute, so the quick attempts at the beginning of the
        // outage don't spoil the hourly figure.
        const calls = ellen.network.count(MESSAGES)
        await world.time.pass(HOUR)
        // Each poll is up to four calls.
        assert.ok(ellen.network.count(MESSAGES) - calls < 100)
        // The live connection stays broken here, so the first two signs must do without it. The
        // third clears that fault itself, because its news comes by that way.
        for (const name of CALLS) faults.delete(name)
        follow()
        await world.time.pass(10_000)
        assert.equal(getTasks(priya)[0], `Oak ${at}`)
        faults.clear()
        await settle(world)
      }
      // Oak 2 comes from the last of the three rounds, Old ash from the second sign and Old elm
      // from the third.
      await expectEverywhere(world, ['Oak 2', 'Old ash', 'Old elm'])
    },

  'a wrong clock is put right as soon as there is a connection': async (world) => {
    const { ellen, priya } = await startTeam(world, DAY)
    await restart(world, ellen, false)
    await world.time.pass(MINUTE)
    ellen.setNetwork(true)
    await settle(world)
    add(ellen, 'Beech')
    await settle(world)
    const createdAt = new Date(findTask(priya, 'Beech').get('createdAt') as string).getTime()
    // A clock still wrong by a day would miss this limit of a minute by far.
    assert.ok(Math.abs(createdAt - world.time.now) < MINUTE)
  },

  'a live connection that has died without a word is made anew with the next answer': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    for (const { network } of world.clients) {
      for (const name of [SYNC, REAL_TIME]) network.faults.set(name, 'hanging')
    }
    // The first change ends the calls that wait for news.
    rename(ellen, 'Elm', 'Beech')
    rename(priya, 'Oak', 'Smoked oak')
    await world.time.pass(10_000)
    for (const { network } of world.clients) network.faults.clear()
    // Half a minute more than the minute after which a swallowed call ends, so the hanging calls
    // are over and an answered one can follow.
    await world.time.pass(1.5 * MINUTE)
    for (const client of world.clients) {
      assert.deepEqual(getTasks(client), ['Smoked oak', 'Ash', 'Beech'], client.name)
    }
    rename(ellen, 'Ash', 'Maple')
    await world.time.pass(10_000)
    // Ten seconds after the change, priya has it: the live connection carries news again.
    assert.deepEqual(getTasks(priya), ['Smoked oak', 'Maple', 'Beech'])
  },

  'a live connection that has died while the app was aside is made anew in the foreground': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    ellen.network.faults.set(REAL_TIME, 'hanging')
    // Ends the call that waits for news.
    rename(priya, 'Oak', 'Smoked oak')
    await world.time.pass(10_000)
    ellen.network.faults.clear()
    // Stands for the return to the foreground, where the app asks whether it has missed anything.
    ellen.controller?.checkSequenceNumber()
    await world.time.pass(10_000)
    rename(priya, 'Ash', 'Maple')
    await world.time.pass(10_000)
    assert.deepEqual(getTasks(ellen), ['Smoked oak', 'Maple', 'Elm'])
  },
}
