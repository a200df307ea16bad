import type { Network, NetworkState } from './types'

const handlers = new Set<(state: NetworkState) => void>()

/** Reports nothing by itself: a test plays the first report, too. */
export const network: Network & { report(isConnected: boolean): void } = {
  addListener(handler) {
    handlers.add(handler)
    return () => handlers.delete(handler)
  },
  report(isConnected) {
    for (const handler of [...handlers]) handler({ isConnected })
  },
}
