import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useKeyboard } from './useKeyboard'

/** How much of the window's lower end lies under the device's own bar. The keyboard covers that too. */
export function useLowerEdge(): number {
  const insets = useContext(SafeAreaInsetsContext)
  return useKeyboard().height > 0 ? 0 : (insets?.bottom ?? 0)
}
