import { isAvailableAsync, requestReview as showReviewSheet } from 'expo-store-review'
import { Platform } from 'react-native'
import type { RequestReview } from './types'

export type * from './types'

export const requestReview: RequestReview = async () => {
  // Android's sheet may stay away without a word.
  if (Platform.OS === 'android') return false
  try {
    // An iPhone has none for an app that doesn't come from the store.
    if (!(await isAvailableAsync())) return false
    await showReviewSheet()
    return true
  } catch {
    return false
  }
}
