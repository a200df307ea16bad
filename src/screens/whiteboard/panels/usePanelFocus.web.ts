import { type RefObject, useEffect, useRef } from 'react'
import type { View } from 'react-native'
import { findWayBack, isUsable, waysBack } from '../../../ui/kit/focus/focusPlace'
import { giveFocus } from '../../../ui/kit/focus/giveFocus'
import { findItem } from '../canvas/findItem'
import { useSelectedId } from '../canvas/WhiteboardContext'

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
    if (!id || !area) return
    // Without one, a panel that another screen covers would lead to a button there.
    waysBack.set(area, () => findItem(id))
    const start = document.activeElement
    if (!(start instanceof HTMLElement) || !start.matches(':focus-visible')) return
    const last = left.current?.id === id && isUsable(left.current.control) ? left.current : null
    const item = last?.item ?? findItem(id)
    if (!item) return
    // Whoever has just made the item goes on from the button for it.
    const first = start === item ? area.querySelector<HTMLElement>(CONTROL) : null
    const control = last?.control ?? first
    control?.focus({ preventScroll: true })
    const findPlace = findWayBack(item)
    const giveBack = () => {
      const now = document.activeElement
      // What had it may be gone by now.
      if (now !== document.body && !area.contains(now)) return
      giveFocus(findPlace(), { preventScroll: true })
    }
    return () => {
      const now = document.activeElement
      const isInside = now instanceof HTMLElement && area.contains(now)
      left.current = isInside ? { id, item, control: now } : null
      giveBack()
      // A question that stands above gives it back to this panel, which is gone by then.
      document.activeElement?.closest('dialog')?.addEventListener('close', giveBack)
    }
  }, [panel, id])
  const selectedId = useSelectedId()
  // Whoever selects the item again begins with its first button: the last one may have been "Delete".
  useEffect(() => {
    if (!selectedId) left.current = null
  }, [selectedId])
}
