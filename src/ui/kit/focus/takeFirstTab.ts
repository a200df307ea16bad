import { findFocusable, isUsable } from './focusPlace'

/**
 * Where a press on a canvas leaves the focus nowhere, Tab leads to what the press has brought up, not to the top of
 * the page. Returns what ends it.
 */
export function takeFirstTab(area: HTMLElement): () => void {
  const lead = (event: KeyboardEvent) => {
    if (event.key !== 'Tab' || event.shiftKey || event.target !== document.body) return
    const first = findFocusable(area).find(isUsable)
    if (!first) return
    event.preventDefault()
    first.focus({ preventScroll: true })
  }
  document.addEventListener('keydown', lead)
  return () => document.removeEventListener('keydown', lead)
}
