import { Platform, type View } from 'react-native'
import { toElement } from './toElement'

/**
 * For the view around what is pressed while somebody types: in a browser, the press would take the
 * focus from the field, and with it the keyboard.
 */
export const KEEPS_FOCUS =
  Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : null

/** Whether the focus that something loses goes on to something else in the same view. */
export function staysWithin(view: View | null, { nativeEvent }: { nativeEvent: object }): boolean {
  if (Platform.OS !== 'web') return false
  const { relatedTarget } = nativeEvent as FocusEvent
  return toElement(view)?.contains(relatedTarget as Node | null) ?? false
}
