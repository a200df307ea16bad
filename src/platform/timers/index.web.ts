import type { InstallBackgroundTimers } from './types'

/** A browser's timers run on in the background. */
export const installBackgroundTimers: InstallBackgroundTimers = () => {}
