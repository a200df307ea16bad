import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { toElement } from '../kit/focus/toElement'

const ENTRY = '[role="option"]:not([aria-disabled="true"])'

/** The keyboard begins at what is chosen in a list that has just opened. */
export function useFocusOnChosen(list: RefObject<View | null>): void {
  useEffect(() => {
    const element = toElement(list.current)
    if (!element) return
    // A dialog first notes where the focus was, to give it back.
    const frame = requestAnimationFrame(() => {
      const chosen = element.querySelector<HTMLElement>(`${ENTRY}[aria-selected="true"]`)
      const entry = chosen ?? element.querySelector<HTMLElement>(ENTRY)
      entry?.focus()
    })
    return () => cancelAnimationFrame(frame)
  }, [list])
}
