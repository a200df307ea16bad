import { Store } from '../../basics/disk/store'
import type { EntityManager } from '../../entities/EntityManager'
import { dayjs } from '../../i18n/dayjs'
import { log } from '../../log'
import { getLastCrashTimestamp } from '../../platform/crashTime'
import { isInviteOver } from '../infoMessages'
import { forgetRatingRequest, requestRating } from './ratingRequest'

/** Whose counters a handler works on. */
export interface Counted {
  entityManager?: EntityManager
  /** Begins the keys of the user's counters; none without a user. */
  userKey: string | null
}

const LAUNCHES = '.rateBrisko.launchesSinceLastImpression'
const IMPRESSIONS = '.rateBrisko.impressions'
const TAPPED = '.rateBrisko.tapped'
const TASKS_ADDED = '.actionZone.tasksAdded.count'
const TASKS_ADDED_SEEN = '.actionZone.tasksAdded.seen'

const LAUNCHES_NEEDED = 3
const MAX_IMPRESSIONS = 3
const ADDITIONS_NEEDED = 5
const QUIET_HOURS_AFTER_CRASH = 24

/** A start counts once, however often the user's data are loaded anew. */
let isLaunchCounted = false

const read = (...keys: string[]) =>
  new Promise<unknown[]>((resolve) => Store.getMulti(keys, (...values) => resolve(values)))

const write = (...pairs: [key: string, value: unknown][]) =>
  new Promise<void>((resolve) => Store.setMulti(pairs, () => resolve()))

const toCount = (value: unknown): number => (typeof value === 'number' ? value : 0)

const hasCrashedLately = async (): Promise<boolean> => {
  const time = await getLastCrashTimestamp()
  return time !== null && dayjs().diff(time, 'hour') < QUIET_HOURS_AFTER_CRASH
}

/** Asks a user who keeps coming back, three times at most. */
async function countLaunch({ entityManager, userKey }: Counted): Promise<void> {
  if (!userKey) return
  const user = entityManager?.user
  const isOldEnough = Boolean(user && isInviteOver(user))
  const hasCrashed = await hasCrashedLately()
  const keys = [TAPPED, IMPRESSIONS, LAUNCHES].map((ending) => userKey + ending)
  const [tapped, impressions, stored] = await read(...keys)
  const launches = toCount(stored) + (isLaunchCounted ? 0 : 1)
  isLaunchCounted = true
  const isDue =
    !tapped && launches >= LAUNCHES_NEEDED && toCount(impressions) < MAX_IMPRESSIONS && isOldEnough
  await write([userKey + LAUNCHES, launches])
  if (!isDue) return
  if (hasCrashed) {
    log('RateBrisko.rateBriskoAppLaunched: Skipping due to crash in last 24 hours')
    return
  }
  requestRating(() => {
    void write([userKey + IMPRESSIONS, toCount(impressions) + 1], [userKey + LAUNCHES, 0])
  })
}

/** Asks a user who plans with the app, once. */
async function countAddition({ userKey }: Counted): Promise<void> {
  if (!userKey) return
  const hasCrashed = await hasCrashedLately()
  const keys = [TASKS_ADDED, TASKS_ADDED_SEEN, TAPPED].map((ending) => userKey + ending)
  const [stored, seen, tapped] = await read(...keys)
  const count = toCount(stored) + 1
  await write([userKey + TASKS_ADDED, count])
  if (tapped || seen || count < ADDITIONS_NEEDED) return
  if (hasCrashed) {
    log('RateBrisko.rateBriskoAddedTasksToActionZone: Skipping due to crash in last 24 hours')
    return
  }
  requestRating(() => {
    void write([userKey + TASKS_ADDED_SEEN, true])
  })
}

/** Whoever goes to the store is never asked again. */
async function noteTap({ userKey }: Counted, done: () => void): Promise<void> {
  if (!userKey) return
  await write([userKey + TAPPED, true])
  done()
}

const FAILED = 'Failed to load last crash timestamp'

/** The counters behind the request to rate the app, by the event that they hear. */
export const statsListeners = {
  loggedOut: async () => {
    isLaunchCounted = false
    forgetRatingRequest()
  },
  'rateBrisko:appLaunched': (counted: Counted) =>
    countLaunch(counted).catch((error) =>
      log(`RateBrisko.rateBriskoAppLaunched: ${FAILED}`, error),
    ),
  'rateBrisko:addedTasksToActionZone': (counted: Counted) =>
    countAddition(counted).catch((error) =>
      log(`RateBrisko.rateBriskoAddedTasksToActionZone: ${FAILED}`, error),
    ),
  'rateBrisko:tapped': noteTap,
}
