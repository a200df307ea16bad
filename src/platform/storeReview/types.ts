/**
 * Asks the system for its own review sheet. False where there is none to count on: the user then
 * rates the app on its page in the store.
 */
export type RequestReview = () => Promise<boolean>
