import type { BackButton } from './types'

export type * from './types'

const handlers: (() => boolean)[] = []

/** The Escape key stands for the button that phones have. */
export const backButton: BackButton = {
  addListener(handler) {
    // A wrapper of its own lets the same handler be added twice.
    const entry = () => handler()
    handlers.push(entry)
    return () => {
      const position = handlers.indexOf(entry)
      if (position >= 0) handlers.splice(position, 1)
    }
  },
}

document.addEventListener('keydown', (event) => {
  // Escape also ends the choice of a character while composing.
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented) return
  if ([...handlers].reverse().some((handler) => handler())) event.preventDefault()
})
