/** When the app last crashed, as a timestamp, or null when it never did as far as anyone knows. */
export type GetLastCrashTimestamp = () => Promise<string | null>
