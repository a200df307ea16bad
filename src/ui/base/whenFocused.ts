import type { ScreenNavigation } from '../kit/screen/navigation'

/** At once, or as soon as the user comes back to the screen. Returns what ends the waiting. */
export function whenFocused(
  navigation: Pick<ScreenNavigation, 'isFocused' | 'onFocus'>,
  act: () => void,
): () => void {
  if (!navigation.isFocused()) return navigation.onFocus(act)
  act()
  return () => {}
}
