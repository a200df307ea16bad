import { type RefObject, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { isUsable } from '../../../ui/kit/focus/focusPlace'

/** The selected item, if the keyboard has led there. */
const ITEM = '[aria-pressed="true"]:focus-visible'

const CONTROL = 'button:enabled, [role="radio"]'

interface Left {
  id: string
  item: HTMLElement
  control: HTMLElement
}

/**
 * Leads the keyboard from an item to the panel that is open for it, and back when that closes. A panel
 * that made way for what one of its buttons has opened gets the keyboard back there.
 */
export function usePanelFocus(panel: RefObject<View | null>, id?: string): void {
  const left = useRef<Left | null>(null)
  useEffect(() => {
    const area = panel.current as unknown as HTMLElement | null
    const start = document.activeElement
    if (!id || !area || !(start instanceof HTMLElement) || !start.matches(':focus-visible')) return
    const last = left.current?.id === id && isUsable(left.current.control) ? left.current : null
    const item = last?.item ?? start
    if (!last && !item.matches(ITEM)) return
    const control = last?.control ?? area.querySelector<HTMLElement>(CONTROL)
    control?.focus({ preventScroll: true })
    return () => {
      const now = document.activeElement
      const isInside = now instanceof HTMLElement && area.contains(now)
      left.current = isInside ? { id, item, control: now } : null
      // What had it may be gone by now.
      if (now === document.body || isInside) item.focus({ preventScroll: true })
    }
  }, [panel, id])
}
