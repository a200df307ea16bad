import { createBackListeners } from './backListeners'
import type { BackButton } from './types'

export type * from './types'

/** The Escape key stands for the button that phones have. */
export const backButton: BackButton = createBackListeners()

const isAlertShown = () => document.querySelector('dialog[open]') !== null

function goBack(event: KeyboardEvent): void {
  // Whoever had a use for the key has said so by now.
  if (!event.defaultPrevented) backButton.press()
}

// Text fields keep their keys to themselves, so this asks before they do.
document.addEventListener(
  'keydown',
  (event) => {
    // Escape also ends the choice of a character while composing, and closes alerts.
    if (event.key !== 'Escape' || event.isComposing || isAlertShown()) return
    setTimeout(() => goBack(event))
  },
  true,
)
