import type { RequestReview } from './types'

export type * from './types'

export const requestReview: RequestReview = async () => false
