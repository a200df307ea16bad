import { createLocalReporter } from './localReporter'

export type * from './types'

/** The browser build is for development and tests; what goes wrong there is looked at there. */
export const crashReporter = createLocalReporter()
