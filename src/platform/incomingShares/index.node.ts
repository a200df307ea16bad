import type { IncomingShare, IncomingShares } from './types'

export type * from './types'

const listeners = new Set<(share: IncomingShare) => void>()

/** What a test's other apps hand over. */
export const otherApps = {
  initialShare: null as IncomingShare | null,
  share(share: IncomingShare) {
    for (const listener of listeners) listener(share)
  },
}

export const incomingShares: IncomingShares = {
  getInitialShare: async () => otherApps.initialShare,
  listen(onShare) {
    listeners.add(onShare)
    return () => listeners.delete(onShare)
  },
}
