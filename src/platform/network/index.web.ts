import type { Network } from './types'

export const network: Network = {
  addListener(handler) {
    const report = () => handler({ isConnected: navigator.onLine })
    const first = setTimeout(report)
    addEventListener('online', report)
    addEventListener('offline', report)
    return () => {
      clearTimeout(first)
      removeEventListener('online', report)
      removeEventListener('offline', report)
    }
  },
}
