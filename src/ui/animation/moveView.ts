import type { View } from 'react-native'

/** Moves what is drawn already, without drawing it again. */
export function moveView(view: View | null, translateX: number, translateY: number): void {
  view?.setNativeProps({ style: { transform: [{ translateX }, { translateY }] } })
}
