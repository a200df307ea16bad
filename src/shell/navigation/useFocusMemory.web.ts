import { useEffect } from 'react'
import { FIELDS } from '../../ui/kit/focusPlace'
import type { ScreenFocus } from './createScreenNavigation'

/** Whoever comes back to a screen with the keyboard goes on where they left it, not at its top. */
export function useFocusMemory(screen: ScreenFocus): void {
  useEffect(() => {
    let last: Element | null = null
    const remember = ({ target }: FocusEvent) => {
      if (screen.isFocused() && target instanceof Element) last = target
    }
    const giveBack = () => {
      const isFree = document.activeElement === document.body
      if (isFree && last instanceof HTMLElement && !last.matches(FIELDS)) {
        last.focus({ preventScroll: true })
      }
    }
    document.addEventListener('focusin', remember)
    const stopListening = screen.addListener('focus', giveBack)
    return () => {
      document.removeEventListener('focusin', remember)
      stopListening()
    }
  }, [screen])
}
