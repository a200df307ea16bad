import { type AppOptions, type RunningApp, startApp } from '../e2e/helpers/harness'

/** Figures compare only between browsers of one kind: that of people, which has windows. */
export const startWithWindows = (options: AppOptions): Promise<RunningApp> =>
  startApp({ ...options, hasWindows: true })
