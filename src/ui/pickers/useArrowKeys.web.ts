import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

const STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
}
const LIST = '[role="listbox"]'
const ENTRY = ':is([role="option"], [role="radio"]):not([aria-disabled="true"])'

/** Arrow keys pressed in the view move through the list or the group of radio buttons that it is in. */
export function useArrowKeys(view: RefObject<View | null>): void {
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null
    if (!element) return
    // A dialog first notes where the focus was, to give it back.
    const frame = requestAnimationFrame(() => focusChosen(element))
    element.addEventListener('keydown', move)
    return () => {
      cancelAnimationFrame(frame)
      element.removeEventListener('keydown', move)
    }
  }, [view])
}

/** An open list begins at what is chosen. */
function focusChosen(element: HTMLElement): void {
  if (!element.matches(LIST)) return
  const chosen = element.querySelector<HTMLElement>(`${ENTRY}[aria-selected="true"]`)
  const entry = chosen ?? element.querySelector<HTMLElement>(ENTRY)
  entry?.focus()
}

function move(event: KeyboardEvent): void {
  const target = event.target as HTMLElement
  const step = STEPS[event.key]
  const group = target.closest(`${LIST}, [role="radiogroup"]`)
  if (!step || !group) return
  event.preventDefault()
  const entries = [...group.querySelectorAll<HTMLElement>(ENTRY)]
  const next = entries.findIndex((entry) => entry.contains(target)) + step
  if (group.matches(LIST)) {
    if (next >= 0) entries[next]?.focus()
    return
  }
  // A group goes round, and what has the focus is chosen.
  const entry = entries.at(next % entries.length)
  entry?.focus()
  entry?.click()
}
