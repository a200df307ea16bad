import { Store } from '../../basics/disk/store'
import { EventBus } from '../../basics/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { UserModel } from '../../models/people/UserModel'
import { lastCrash } from '../../platform/crashTime/index.node'
import { takeRatingRequest } from './ratingRequest'
import { Stats } from './Stats'

const HOUR = 3_600_000

let stats: Stats
let prompts = 0

/** Stands for the dialog. */
const show = () => {
  if (takeRatingRequest()) prompts += 1
}

const settle = () => new Promise<void>((resolve) => setTimeout(resolve, 5))

const start = (attributes: object = {}) => {
  const user = new UserModel({
    _id: 'U1',
    createdAt: '2026-01-01T00:00:00.000Z',
    seenInfoMessages: ['WEBAPP_ONBOARDING_INVITE'],
    ...attributes,
  })
  stats?.destroy()
  stats = new Stats({ user } as unknown as EntityManager)
}

/** As a start with a stored sign-in does: the event comes twice. */
async function launch(): Promise<void> {
  EventBus.trigger('rateBrisko:appLaunched')
  EventBus.trigger('rateBrisko:appLaunched')
  await settle()
}

async function restart(): Promise<void> {
  EventBus.trigger('loggedOut', false)
  await launch()
}

async function addTasks(times: number): Promise<void> {
  for (let i = 0; i < times; i += 1) EventBus.trigger('rateBrisko:addedTasksToActionZone')
  await settle()
}

const read = (key: string) => new Promise((resolve) => Store.get(`stats[U1]${key}`, resolve))

beforeEach(async () => {
  jest.spyOn(console, 'log').mockReturnValue()
  await new Promise<void>((resolve) =>
    Store.getRawDatabase().findAll((_, records) =>
      Store.getRawDatabase().remove(
        records.map(({ key }) => key),
        () => resolve(),
      ),
    ),
  )
  EventBus.trigger('loggedOut', false)
  lastCrash.timestamp = null
  prompts = 0
  EventBus.on('rateBrisko:showPopup', show)
  start()
})

afterEach(() => {
  EventBus.off('rateBrisko:showPopup', show)
})

test('the third start asks for a rating, three times at most, and counts each start once', async () => {
  await restart()
  await launch()
  await restart()
  expect([prompts, await read('.rateBrisko.launchesSinceLastImpression')]).toEqual([0, 2])
  await restart()
  expect([prompts, await read('.rateBrisko.launchesSinceLastImpression')]).toEqual([1, 0])
  for (let i = 0; i < 12; i += 1) await restart()
  expect([prompts, await read('.rateBrisko.impressions')]).toEqual([3, 3])
})

test('a request that nobody can show yet waits, and counts when it is shown', async () => {
  EventBus.off('rateBrisko:showPopup', show)
  for (let i = 0; i < 3; i += 1) await restart()
  expect(await read('.rateBrisko.impressions')).toBe(null)
  show()
  show()
  expect([prompts, await read('.rateBrisko.impressions')]).toEqual([1, 1])
  expect(await read('.rateBrisko.launchesSinceLastImpression')).toBe(0)
})

test('only who has been asked to invite others is asked, or was there before that', async () => {
  start({ seenInfoMessages: [] })
  for (let i = 0; i < 4; i += 1) await restart()
  expect(prompts).toBe(0)
  start({ seenInfoMessages: [], createdAt: '2018-09-17T11:29:00.000Z' })
  await restart()
  expect(prompts).toBe(1)
})

test('the fifth addition to the planner asks once', async () => {
  await addTasks(4)
  expect(prompts).toBe(0)
  await addTasks(3)
  expect(prompts).toBe(1)
})

test('after a crash it is quiet for a day; then the next addition asks', async () => {
  lastCrash.timestamp = new Date(Date.now() - 24 * HOUR + 60_000).toISOString()
  await addTasks(6)
  for (let i = 0; i < 3; i += 1) await restart()
  expect(prompts).toBe(0)
  lastCrash.timestamp = new Date(Date.now() - 24 * HOUR).toISOString()
  await addTasks(1)
  expect(prompts).toBe(1)
})

test('whoever went to the store is never asked again, on this device', async () => {
  const close = jest.fn()
  EventBus.trigger('rateBrisko:tapped', close)
  await settle()
  expect(close).toHaveBeenCalledTimes(1)
  await addTasks(6)
  for (let i = 0; i < 4; i += 1) await restart()
  expect(prompts).toBe(0)
  await new Promise<void>((resolve) => Store.clear(() => resolve()))
  expect(await read('.rateBrisko.tapped')).toBe(true)
})
