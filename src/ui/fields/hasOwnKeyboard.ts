import { Platform } from 'react-native'

/** Enter puts away a keyboard on the screen, which covers what is there. On a real one people type on. */
export const hasOwnKeyboard = (): boolean =>
  Platform.OS === 'web' && matchMedia('(pointer: fine)').matches
