/**
 * Asks the system for its own review sheet. False where there is none to count on, but a store: the
 * user then rates the app on its page there.
 */
export type RequestReview = () => Promise<boolean>
