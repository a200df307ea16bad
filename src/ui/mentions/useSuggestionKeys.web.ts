import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { isComposing } from '../../platform/keyboard/isComposing'
import { toElement } from '../kit/focus/toElement'

const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 }

/** What a focused suggestion, or the browser, has a use for. */
const KEPT = ['Enter', ' ', 'Tab', 'Shift', 'Control', 'Alt', 'Meta']

/**
 * The arrow keys go from the field through the open list and back. Any other key on a suggestion is
 * meant for the field.
 */
export function useSuggestionKeys(panel: RefObject<View | null>, isOpen: boolean): void {
  useEffect(() => {
    const list = toElement(panel.current)
    const box = list?.parentElement
    if (!isOpen || !box) return
    const onKeyDown = (event: KeyboardEvent) => {
      const field = box.querySelector<HTMLElement>('textarea, input')
      if (!field || isComposing(event) || event.ctrlKey || event.metaKey || event.altKey) return
      const places = [field, ...list.querySelectorAll<HTMLElement>('[role="button"]')]
      const current = places.indexOf(event.target as HTMLElement)
      const step = STEPS[event.key]
      if (step) {
        event.preventDefault()
        places.at((current + step) % places.length)?.focus()
      } else if (current > 0 && !KEPT.includes(event.key)) {
        field.focus()
      }
    }
    box.addEventListener('keydown', onKeyDown)
    return () => box.removeEventListener('keydown', onKeyDown)
  }, [panel, isOpen])
}
