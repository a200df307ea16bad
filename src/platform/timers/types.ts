/**
 * Makes the process-wide timer functions keep running while the app is in the background, where
 * the platform stops them otherwise.
 */
export type InstallBackgroundTimers = () => void
