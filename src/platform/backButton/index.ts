import { BackHandler } from 'react-native'
import type { BackButton } from './types'

export type * from './types'

export const backButton: BackButton = {
  addListener(handler) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', handler)
    return () => subscription.remove()
  },
  // The system asks by itself.
  press: () => false,
  // Only browsers, whose history goes on behind the first screen, have to know.
  isAwaited: () => false,
  onAwaited: () => () => {},
}
