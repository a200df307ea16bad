import type { KeyboardFacility, KeyboardState } from './types'

export type * from './types'

const NOT_TYPED_INTO = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'submit']

const handlers = new Set<(state: KeyboardState) => void>()
let state: KeyboardState = { isOpen: false, height: 0 }

function isTextField(element: EventTarget | null): boolean {
  if (element instanceof HTMLInputElement) return !NOT_TYPED_INTO.includes(element.type)
  return (
    element instanceof HTMLTextAreaElement ||
    (element instanceof HTMLElement && element.isContentEditable)
  )
}

/** A browser tells only how much of the page is left to see. */
function coveredHeight(): number {
  const view = window.visualViewport
  if (view?.scale !== 1) return 0
  return Math.max(0, Math.round(window.innerHeight - view.height - view.offsetTop))
}

function update(isOpen: boolean): void {
  const next = { isOpen, height: isOpen ? coveredHeight() : 0 }
  if (next.isOpen === state.isOpen && next.height === state.height) return
  state = next
  for (const handler of [...handlers]) handler(state)
}

/*
 * Whoever types into a field has a keyboard, on the screen or on the desk. What belongs to typing is
 * shown in both cases.
 */
document.addEventListener('focusin', (event) => update(isTextField(event.target)))
document.addEventListener('focusout', (event) => update(isTextField(event.relatedTarget)))
window.visualViewport?.addEventListener('resize', () => update(state.isOpen))

export const keyboard: KeyboardFacility = {
  getState: () => state,
  addListener(handler) {
    handlers.add(handler)
    return () => handlers.delete(handler)
  },
  dismiss() {
    const field = document.activeElement
    if (field instanceof HTMLElement && isTextField(field)) field.blur()
  },
}
