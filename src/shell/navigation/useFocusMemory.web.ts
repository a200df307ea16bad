import { useEffect } from 'react'
import { FIELDS, rememberPlace } from '../../ui/kit/focusPlace'
import type { ScreenFocus } from './createScreenNavigation'

/** Whoever comes back to a screen with the keyboard goes on where they left it, not at its top. */
export function useFocusMemory(screen: ScreenFocus): void {
  useEffect(() => {
    let findLast: (() => HTMLElement | undefined) | null = null
    const remember = ({ target }: FocusEvent) => {
      if (screen.isFocused() && target instanceof HTMLElement) findLast = rememberPlace(target)
    }
    const giveBack = () => {
      if (document.activeElement !== document.body) return
      const last = findLast?.()
      if (!last?.matches(FIELDS)) last?.focus({ preventScroll: true })
    }
    document.addEventListener('focusin', remember)
    const stopListening = screen.addListener('focus', giveBack)
    return () => {
      document.removeEventListener('focusin', remember)
      stopListening()
    }
  }, [screen])
}
