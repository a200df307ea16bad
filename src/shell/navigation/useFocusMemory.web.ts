import { useEffect } from 'react'
import { FIELDS, findWayBack, isUsable } from '../../ui/kit/focus/focusPlace'
import { giveFocus } from '../../ui/kit/focus/giveFocus'
import type { ScreenFocus } from './createScreenNavigation'

/** Whoever comes back to a screen with the keyboard goes on where they left it, not at its top. */
export function useFocusMemory(screen: ScreenFocus): void {
  useEffect(() => {
    let findLast: (() => HTMLElement | undefined) | null = null
    const remember = ({ target }: FocusEvent) => {
      if (screen.isFocused() && target instanceof HTMLElement) findLast = findWayBack(target)
    }
    const giveBack = () => {
      // To ask what is seen would hold up the first picture of a new screen, which has nothing to give back.
      if (!findLast) return giveFocus(undefined)
      // An alert whose answer has led back here keeps it until the page is drawn again.
      const now = document.activeElement as HTMLElement
      if (now !== document.body && isUsable(now)) return
      const last = findLast()
      if (!last?.matches(FIELDS)) giveFocus(last, { preventScroll: true })
    }
    document.addEventListener('focusin', remember)
    const stopListening = screen.addListener('focus', giveBack)
    return () => {
      document.removeEventListener('focusin', remember)
      stopListening()
    }
  }, [screen])
}
