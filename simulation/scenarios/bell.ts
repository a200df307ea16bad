import assert from 'node:assert/strict'
import { compareCopies } from '../compare'
import type { SimulatedClient } from '../SimulatedClient'
import {
  add,
  change,
  comment,
  getStore,
  getUserId,
  type Scenarios,
  settle,
  startTeam,
} from './team'

/** More notifications than come with a load of all data. */
const MANY = 51

const getNews = (client: SimulatedClient) => getStore(client).getCollection('NOTIFICATION')

export const bell: Scenarios = {
  'the bell counts right also what a device doesn’t hold': async (world) => {
    const { ellen, priya } = await startTeam(world)
    const names = Array.from({ length: MANY }, (_, index) => `Plank ${index}`)
    const [oldest = ''] = names
    for (const name of names) {
      add(ellen, name)
      change(ellen, name, 'followers', [{ userId: getUserId(ellen) }])
    }
    await settle(world)
    for (const name of names) {
      comment(priya, name, 'Too dark')
      await settle(world)
    }
    const tablet = await world.addClient('Ellen’s tablet')
    tablet.start()
    await settle(world)
    const count = getNews(ellen).getUndismissedCount()
    const getCounts = () => [ellen, tablet].map((client) => getNews(client).getUndismissedCount())
    assert.deepEqual(getCounts(), [count, count])

    comment(priya, oldest, 'Much too dark')
    await settle(world)
    assert.deepEqual(getCounts(), [count, count])

    const { models } = getNews(ellen).filterByNew().orderByTimestamp()
    const unheld = models.at(-1)
    assert.ok(unheld && !getNews(tablet).get(unheld.id))
    // Without the newest two, the service counts one among the newest that the tablet has never held.
    for (const entity of [unheld, ...models.slice(0, 2)]) {
      const patches = getStore(ellen).createPatchBuilder().update('dismissed', true).getPatches()
      getStore(ellen).updateEntity({ entity, patches })
    }
    await settle(world)
    assert.deepEqual(getCounts(), [count - 3, count - 3])
    assert.deepEqual(await compareCopies(tablet, []), [])
  },
}
