import NetInfo from '@react-native-community/netinfo'
import type { Network } from './types'

// Left alone, an iPhone asks a server of Google's every minute whether the network leads anywhere.
NetInfo.configure({ reachabilityShouldRun: () => false })

export const network: Network = {
  // Null means that the platform doesn't know; then requests find out.
  addListener: (handler) =>
    NetInfo.addEventListener(({ isConnected }) => handler({ isConnected: isConnected !== false })),
}
