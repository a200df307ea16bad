import { type RefObject, useEffect, useMemo } from 'react'
import type { View } from 'react-native'

const FOCUSABLE =
  'a[href], button, input, select, textarea, [contenteditable="true"], [tabindex]:not([tabindex="-1"])'

/** Keeps the keyboard's focus inside a modal layer and gives it back to where it was. */
export function useModalFocus(layer: RefObject<View | null>, isActive: boolean): void {
  // While drawing: afterwards a field inside may have taken it already.
  const before = useMemo(() => (isActive ? document.activeElement : null), [isActive])
  useEffect(() => {
    const element = layer.current as unknown as HTMLElement | null
    if (!isActive || !element) return
    nameByHeading(element)
    const now = document.activeElement
    // A layer that has made way for this one has given it back by now.
    const origin = now === document.body || element.contains(now) ? before : now
    if (!element.contains(now)) element.focus({ preventScroll: true })
    const onKeyDown = (event: KeyboardEvent) => keepInside(element, event)
    element.addEventListener('keydown', onKeyDown)
    return () => {
      element.removeEventListener('keydown', onKeyDown)
      // Another layer, or a field that has just come, may have taken it meanwhile.
      const now = document.activeElement
      if (now && now !== document.body && !element.contains(now)) return
      if (origin instanceof HTMLElement && !element.contains(origin)) {
        origin.focus({ preventScroll: true })
      }
    }
  }, [layer, isActive, before])
}

/** Screen readers say what has opened. */
function nameByHeading(layer: HTMLElement): void {
  const heading = layer.querySelector('h1, [role="heading"]')?.textContent
  if (heading && !layer.hasAttribute('aria-label')) layer.setAttribute('aria-label', heading)
}

function keepInside(layer: HTMLElement, event: KeyboardEvent): void {
  if (event.key !== 'Tab') return
  const inside = [...layer.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (each) => !each.matches(':disabled') && each.offsetParent !== null,
  )
  const [first, last] = [inside[0], inside.at(-1)]
  const isLeaving = event.shiftKey
    ? document.activeElement === first || document.activeElement === layer
    : document.activeElement === last
  if (!isLeaving) return
  event.preventDefault()
  const next = event.shiftKey ? last : first
  next?.focus()
}
