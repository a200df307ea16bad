import { type RefObject, useEffect, useRef } from 'react'
import type { ScrollView } from 'react-native'
import { isUsable } from '../kit/focus/focusPlace'

const WAYS: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowRight: 1 }

/** Lets the arrow keys turn the pages of a scroll view, unless the focus is somewhere else. */
export function usePageKeys(
  scroller: RefObject<ScrollView | null>,
  onTurn: (way: 1 | -1) => void,
): void {
  const latest = useRef(onTurn)
  latest.current = onTurn
  useEffect(() => {
    const turn = (event: KeyboardEvent) => {
      const view = scroller.current?.getScrollableNode() as HTMLElement | undefined
      const [way, focused] = [WAYS[event.key], event.target as Node]
      // A screen may lie over the pages.
      if (!view || !way || event.defaultPrevented || !isUsable(view)) return
      if (!view.contains(focused) && !focused.contains(view)) return
      event.preventDefault()
      latest.current(way)
    }
    document.addEventListener('keydown', turn)
    return () => document.removeEventListener('keydown', turn)
  }, [scroller])
}
