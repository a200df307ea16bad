import type { IncomingShares } from './types'

/** For where other apps hand nothing over: in browsers, and on iOS. */
export const noShares: IncomingShares = {
  getInitialShare: async () => null,
  listen: () => () => {},
}
