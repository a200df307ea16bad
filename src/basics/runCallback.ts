import { logError } from '../log'

/** Runs a caller's callback and logs what it throws, so that it can't stop the work it waited for. */
export function runCallback(source: string, callback: () => void): void {
  try {
    callback()
  } catch (error) {
    logError(`${source}: Error thrown in callback`, error)
  }
}
