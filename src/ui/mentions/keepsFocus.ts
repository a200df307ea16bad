import { Platform } from 'react-native'

/**
 * For the view around what is pressed while somebody types: in a browser, the press would take the
 * focus from the field, and with it the keyboard.
 */
export const KEEPS_FOCUS =
  Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : null
