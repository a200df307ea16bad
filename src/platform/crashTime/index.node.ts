import type { GetLastCrashTimestamp } from './types'

export type * from './types'

/** What a test's device knows of its last crash; with `error`, it can't tell. */
export const lastCrash: { timestamp: string | null; error?: Error } = { timestamp: null }

export const getLastCrashTimestamp: GetLastCrashTimestamp = async () => {
  if (lastCrash.error) throw lastCrash.error
  return lastCrash.timestamp
}
