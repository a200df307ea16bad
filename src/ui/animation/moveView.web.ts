import type { View } from 'react-native'

/** Moves what is drawn already, without drawing it again. */
export function moveView(view: View | null, x: number, y: number): void {
  const element = view as unknown as HTMLElement | null
  if (element) element.style.transform = `translate(${x}px, ${y}px)`
}
