import type { RequestReview } from './types'

export type * from './types'

/** What runs in a browser has no page in a store. */
export const requestReview: RequestReview = async () => true
