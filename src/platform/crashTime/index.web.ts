import type { GetLastCrashTimestamp } from './types'

export type * from './types'

/** A page that crashes leaves nothing behind that could tell. */
export const getLastCrashTimestamp: GetLastCrashTimestamp = async () => null
