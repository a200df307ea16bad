import { createLocalReporter } from './localReporter'

export type * from './types'

export const crashReporter = createLocalReporter()
