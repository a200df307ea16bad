import { browserFiles, connect, lookAgain } from './browserFiles'
import type { ClaimFiles, WhenFilesFree } from './types'

export type * from './types'

export const files = browserFiles

/** Held by the one window that uses the files, until it closes. */
const LOCK = 'files'

/** A page that is being reloaded may hold the lock a moment longer. */
const PATIENCE = 500

export const claimFiles: ClaimFiles = async () => {
  void connect().catch(() => {})
  // Browsers have locks on secure pages only.
  if (!navigator.locks) return true
  return Promise.race([whenFilesFree().then(() => true), waitInVain()])
}

let taking: Promise<void> | null = null

/**
 * Asks once and stays in line. A request with a time limit sometimes outlived it in a busy page, which
 * then waited for the other window without a word.
 */
export const whenFilesFree: WhenFilesFree = () => {
  taking ??= takeLock()
  return taking
}

async function waitInVain(): Promise<false> {
  await new Promise((resolve) => setTimeout(resolve, PATIENCE))
  // A busy page hears of the timer before it hears that it has the lock, and of this answer last.
  await navigator.locks.query()
  return false
}

/** Resolves once this window has the lock, which it never gives back. */
function takeLock(): Promise<void> {
  return new Promise((resolve, reject) => {
    const hold = () => {
      lookAgain()
      resolve()
      return new Promise<never>(() => {})
    }
    navigator.locks.request(LOCK, hold).catch(reject)
  })
}
