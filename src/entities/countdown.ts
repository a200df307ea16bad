import { log } from '../log'

/** One callback for several steps: it passes on the call of the last one. */
export function countdown(count: number, callback?: () => void): () => void {
  let remainingCount = count
  return () => {
    remainingCount -= 1
    if (remainingCount === 0) callback?.()
    if (remainingCount < 0) {
      log(`Did not expect remainingCount to be less than zero. remainingCount=${remainingCount}.`)
    }
  }
}
