import { browserFiles, claim } from './browserFiles'
import { PATIENCE } from './diskContents'
import type { ClaimFiles, WhenFilesFree } from './types'

export type * from './types'

export const files = browserFiles

export const claimFiles: ClaimFiles = () =>
  Promise.race([whenFilesFree().then(() => true), waitInVain()])

export const whenFilesFree: WhenFilesFree = claim

async function waitInVain(): Promise<false> {
  await new Promise((resolve) => setTimeout(resolve, PATIENCE))
  // A busy page hears of the timer before it hears that it has the lock, and of this answer last.
  await navigator.locks?.query()
  return false
}
