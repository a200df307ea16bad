import type { RequestReview } from './types'

export type * from './types'

/** Whether a test's device has a review sheet, and how often it was asked for. */
export const reviews = { isAvailable: false, count: 0 }

export const requestReview: RequestReview = async () => {
  if (reviews.isAvailable) reviews.count += 1
  return reviews.isAvailable
}
