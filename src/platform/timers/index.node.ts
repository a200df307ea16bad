import type { InstallBackgroundTimers } from './types'

/** Tests drive the ordinary timers. */
export const installBackgroundTimers: InstallBackgroundTimers = () => {}
