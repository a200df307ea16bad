/** Tells the iOS app's own module, where a build has it, who has signed in. */
export type SetMigrationUserId = (userId: string) => void
