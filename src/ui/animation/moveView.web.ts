import type { View } from 'react-native'
import { toElement } from '../kit/focus/toElement'

/** Moves what is drawn already, without drawing it again. */
export function moveView(view: View | null, x: number, y: number): void {
  const element = toElement(view)
  if (element) element.style.transform = `translate(${x}px, ${y}px)`
}
