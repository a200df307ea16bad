import NetInfo from '@react-native-community/netinfo'
import type { Network } from './types'

export const network: Network = {
  // Null means that the platform doesn't know; then requests find out.
  addListener: (handler) =>
    NetInfo.addEventListener(({ isConnected }) => handler({ isConnected: isConnected !== false })),
}
