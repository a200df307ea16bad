import { Platform } from 'react-native'
import { findFocusable, isUsable } from './focusPlace'

/** A browser would take the focus away. */
function focusControl(event: Event): void {
  event.preventDefault()
  const { parentElement: row } = event.currentTarget as HTMLElement
  const control = row && findFocusable(row).find(isUsable)
  control?.focus({ preventScroll: true })
}

/**
 * For words that do what the first control in their row does: it has the focus then, as if it had been pressed itself.
 * The row is what they stand in directly.
 */
export const FOCUSES_CONTROL = Platform.OS === 'web' ? { onMouseDown: focusControl } : null
