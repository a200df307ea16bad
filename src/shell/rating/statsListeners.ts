import { EventBus } from '../../app/eventBus'
import { log, logError } from '../../app/log'
import { Store } from '../../app/store'
import type { UserModel } from '../../models/UserModel'
import { getLastCrashTimestamp } from '../../platform/crashTime'
import type { Stats } from './Stats'

const HOUR = 60 * 60 * 1000
const QUIET_HOURS = 24

const LAUNCHES_UNTIL_PROMPT = 3
const MAX_LAUNCH_PROMPTS = 3
const ADDITIONS_UNTIL_PROMPT = 5

/** Users of that time never went through the invitation. */
const FIRST_INVITED = '2018-09-17 11:30'

const LAUNCH_RULE = 'RateBrisko.rateBriskoAppLaunched'
const PLANNER_RULE = 'RateBrisko.rateBriskoAddedTasksToActionZone'

const getKeys = (userKey: string) => ({
  launches: `${userKey}.rateBrisko.launchesSinceLastImpression`,
  impressions: `${userKey}.rateBrisko.impressions`,
  tapped: `${userKey}.rateBrisko.tapped`,
  additions: `${userKey}.actionZone.tasksAdded.count`,
  seen: `${userKey}.actionZone.tasksAdded.seen`,
})

/** Whether the start of the current sign-in has been counted. Reloads replace `Stats`, not this. */
let isLaunchCounted = false

let last: Promise<void> = Promise.resolve()

/**
 * One after the other, over all `Stats`: a start raises the same event twice, and the second count
 * must find what the first has stored.
 */
function inTurn(work: () => Promise<void> | void): void {
  last = last.then(work).catch((error) => logError('Stats: failed to count', error))
}

const write = (pairs: [key: string, value: unknown][]) =>
  new Promise<void>((resolve) => Store.setMulti(pairs, () => resolve()))

const read = <Values extends unknown[]>(keys: string[]) =>
  new Promise<{ [Index in keyof Values]: Values[Index] | null }>((resolve) =>
    Store.getMulti<Values>(keys, (...values) => resolve(values)),
  )

/** Undefined when the device can't tell: then nothing is counted. */
async function hasCrashedLately(rule: string): Promise<boolean | undefined> {
  try {
    const timestamp = await getLastCrashTimestamp()
    if (timestamp === null) return false
    return Math.trunc((Date.now() - new Date(timestamp).getTime()) / HOUR) < QUIET_HOURS
  } catch (error) {
    log(`${rule}: Failed to load last crash timestamp`, error)
    return undefined
  }
}

const isPastInvitation = (user: UserModel) =>
  user.get('seenInfoMessages')?.includes('WEBAPP_ONBOARDING_INVITE') ||
  user.wasUserCreatedBeforeDate(FIRST_INVITED)

async function countLaunch(userKey: string, mayPrompt: boolean): Promise<void> {
  const isQuiet = await hasCrashedLately(LAUNCH_RULE)
  if (isQuiet === undefined) return

  const keys = getKeys(userKey)
  const [tapped, impressions, counted] = await read<[boolean, number, number]>([
    keys.tapped,
    keys.impressions,
    keys.launches,
  ])
  const launches = (counted ?? 0) + (isLaunchCounted ? 0 : 1)
  isLaunchCounted = true

  const shown = impressions ?? 0
  const isDue =
    !tapped && launches >= LAUNCHES_UNTIL_PROMPT && shown < MAX_LAUNCH_PROMPTS && mayPrompt
  if (isDue && !isQuiet) {
    EventBus.trigger('rateBrisko:showPopup')
    await write([
      [keys.impressions, shown + 1],
      [keys.launches, 0],
    ])
    return
  }
  if (isDue) log(`${LAUNCH_RULE}: Skipping due to crash in last 24 hours`)
  await write([[keys.launches, launches]])
}

async function countAddition(userKey: string): Promise<void> {
  const isQuiet = await hasCrashedLately(PLANNER_RULE)
  if (isQuiet === undefined) return

  const keys = getKeys(userKey)
  const [counted, seen, tapped] = await read<[number, boolean, boolean]>([
    keys.additions,
    keys.seen,
    keys.tapped,
  ])
  const additions = (counted ?? 0) + 1
  await write([[keys.additions, additions]])

  if (tapped || seen || additions < ADDITIONS_UNTIL_PROMPT) return
  if (isQuiet) {
    log(`${PLANNER_RULE}: Skipping due to crash in last 24 hours`)
    return
  }
  await write([[keys.seen, true]])
  EventBus.trigger('rateBrisko:showPopup')
}

/** What `Stats` hears on the bus. */
export const statsListeners = {
  loggedOut() {
    inTurn(() => {
      isLaunchCounted = false
    })
  },

  'rateBrisko:appLaunched'(this: Stats) {
    const { userKey, entityManager } = this
    const user = entityManager?.user
    if (!userKey || !user) return
    const mayPrompt = isPastInvitation(user)
    inTurn(() => countLaunch(userKey, mayPrompt))
  },

  'rateBrisko:addedTasksToActionZone'(this: Stats) {
    const { userKey } = this
    if (userKey) inTurn(() => countAddition(userKey))
  },

  'rateBrisko:tapped'(this: Stats, callback: () => void) {
    const { userKey } = this
    if (!userKey) return
    inTurn(async () => {
      await write([[getKeys(userKey).tapped, true]])
      callback()
    })
  },
}
