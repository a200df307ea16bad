import { crashedLastRun } from '@sentry/react-native'
import { files } from '../files'
import type { GetLastCrashTimestamp } from './types'

export type * from './types'

const getPath = () => `${files.documentDirectory}/lastCrash`

/**
 * The crash reporter only knows whether the run before this one ended in a crash. The start that
 * follows stands for its time.
 */
async function recordLastRun(): Promise<void> {
  if (await crashedLastRun()) await files.writeText(getPath(), new Date().toISOString())
}

let recording: Promise<void> | null = null

export const getLastCrashTimestamp: GetLastCrashTimestamp = async () => {
  recording ??= recordLastRun()
  await recording
  return (await files.exists(getPath())) ? files.readText(getPath()) : null
}
