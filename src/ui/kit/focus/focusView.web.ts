import type { View } from 'react-native'
import { giveFocus } from './giveFocus'
import { toElement } from './toElement'

/** For what takes the focus back from a field that has gone. */
export function focusView(view: View | null): void {
  giveFocus(toElement(view) ?? undefined)
}
