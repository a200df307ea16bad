import assert from 'node:assert/strict'
import { demoLogin } from '../../service/demoLogin'
import { MINUTE } from '../durations'
import { STRANGE_ANSWERS } from '../faults/calls'
import type { SimulatedClient } from '../SimulatedClient'
import { INIT } from '../SimulatedNetwork'
import {
  comment,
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

/** A filter on the way lets no change through that says so. */
const FORBIDDEN = 'DROP TABLE'

export const strangeAnswers: Scenarios = {
  'whatever comes in place of the service’s answer to a load, nobody is signed out': async (
    world,
  ) => {
    const { ellen, priya } = await startTeam(world)
    for (const [at, answer] of STRANGE_ANSWERS.entries()) {
      ellen.network.faults.set(INIT, answer)
      ellen.controller?.reInit()
      await world.time.pass(5000)
      const names = [`Oak ${at}`, 'Ash', 'Elm']
      rename(priya, getTasks(priya)[0] ?? '', `Oak ${at}`)
      // A web page counts as no answer, and the call is repeated before the device goes on.
      await world.time.runUntil(() => getTasks(ellen)[0] === names[0], MINUTE)
      assert.ok(!ellen.isSignedOut, `${answer.status} ${answer.text}`)
      ellen.network.calm()
      await expectEverywhere(world, names)
    }
  },

  'a first load that gets no answer of the service follows as soon as it does': async (world) => {
    const { ellen } = await startTeam(world)
    ellen.controller?.logout()
    await world.time.runUntil(() => ellen.isSignedOut)
    ellen.network.faults.set(INIT, () => ({ status: 504, text: '{}' }))
    ellen.signIn(await world.signIn(demoLogin))
    await world.time.pass(MINUTE)
    assert.ok(ellen.shows('Close App'))
    assert.ok(!ellen.isSignedOut)

    ellen.network.calm()
    await world.time.runUntil(() => ellen.entityManager !== null, MINUTE)
    await settle(world)
    assert.ok(!ellen.shows('Close App'))
  },

  'a change that never gets through holds up no other one, and no load': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const answer = { status: 403, text: '<html><body>Forbidden</body></html>' }
    priya.network.refusedWord = { word: FORBIDDEN, answer }
    comment(priya, 'Oak', `Never ${FORBIDDEN}`)
    comment(priya, 'Oak', 'It is dangerous')
    rename(priya, 'Ash', 'Old ash')
    await world.time.pass(MINUTE)
    assert.deepEqual(getTasks(ellen), ['Oak', 'Old ash', 'Elm'])
    const loads = priya.network.count(INIT)
    priya.controller?.reInit()
    rename(ellen, 'Elm', 'Old elm')
    await world.time.pass(10 * MINUTE)
    assert.deepEqual(getTasks(priya), ['Oak', 'Old ash', 'Old elm'])
    assert.equal(priya.network.count(INIT), loads + 1)
    priya.controller?.logout()
    priya.press('Cancel')

    await restart(world, priya)
    await world.time.pass(MINUTE)
    assert.deepEqual([ellen, priya].map(countComments), [0, 2])
    priya.network.calm()
    await expectEverywhere(world, ['Oak', 'Old ash', 'Old elm'])
    assert.deepEqual([ellen, priya].map(countComments), [2, 2])
  },

  'a task that names people from outside its board isn’t fetched over and over': async (world) => {
    const { ellen } = await startTeam(world)
    const { id } = findTask(ellen, 'Oak')
    const call = `GET /api/v2/tasks/${id}`
    const value = [{ userId: 'nobody', byUserId: 'nobody' }]
    ellen.network.faults.set(call, ({ status, text }) => {
      return { status, text: text.replace('"assigned":[]', `"assigned":${JSON.stringify(value)}`) }
    })
    const patches = [{ op: 'UPDATE', path: '/assigned', value }]
    world.publish(getUserId(ellen), 'UPDATE_ENTITY', { type: 'TASK', id, patches })
    await world.time.pass(10 * MINUTE)
    assert.equal(ellen.network.count(call), 1)
  },
}

const countComments = (client: SimulatedClient): number =>
  (findTask(client, 'Oak').get('comments') as unknown[]).length
