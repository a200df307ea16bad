import type { View } from 'react-native'
import { toElement } from '../focus/toElement'

/** Scrolls as little as shows all of a view, or its beginning where there is less room. */
export function revealView(view: View | null): void {
  toElement(view)?.scrollIntoView({ block: 'nearest' })
}
