import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

/** The selected item, if the keyboard has led there. */
const ITEM = '[aria-pressed="true"]:focus-visible'

const CONTROL = 'button:enabled, [role="radio"]'

/** Leads the keyboard from an item to the panel that is open for it, and back when that closes. */
export function usePanelFocus(panel: RefObject<View | null>, id?: string): void {
  useEffect(() => {
    const area = panel.current as unknown as HTMLElement | null
    const item = document.activeElement
    if (!id || !area || !(item instanceof HTMLElement) || !item.matches(ITEM)) return
    area.querySelector<HTMLElement>(CONTROL)?.focus({ preventScroll: true })
    return () => {
      const now = document.activeElement
      // What had it may be gone by now.
      if (now === document.body || area.contains(now)) item.focus({ preventScroll: true })
    }
  }, [panel, id])
}
