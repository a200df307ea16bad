import { browserFiles, claim } from './browserFiles'
import { PATIENCE } from './diskContents'
import type { ClaimFiles, WhenFilesFree } from './types'

export type * from './types'

export const files = browserFiles

const wait = () => new Promise((resolve) => setTimeout(resolve, PATIENCE))

export const claimFiles: ClaimFiles = () => Promise.race([claim().then(() => true), waitInVain()])

/** What the other window kept as it closed may come later than its files. */
export const whenFilesFree: WhenFilesFree = async () => {
  await claim()
  await wait()
}

async function waitInVain(): Promise<false> {
  await wait()
  // A busy page hears of the timer before it hears that it has the lock, and of this answer last.
  await navigator.locks?.query()
  return false
}
