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
  try {
    await takeLock(AbortSignal.timeout(PATIENCE))
    return true
  } catch {
    return false
  }
}

export const whenFilesFree: WhenFilesFree = () => takeLock()

/** Resolves once this window has the lock, which it never gives back. */
function takeLock(signal?: AbortSignal): Promise<void> {
  return new Promise((resolve, reject) => {
    const hold = () => {
      lookAgain()
      resolve()
      return new Promise<never>(() => {})
    }
    navigator.locks.request(LOCK, { signal }, hold).catch(reject)
  })
}
