import { type ReactNode, useId } from 'react'

/**
 * Ties the words under a field to it: screen readers say them whenever it gets the focus, not only as they
 * come. Browsers go by the id of the words, phones by the hint.
 */
export function useFieldNote(words: ReactNode) {
  const id = useId()
  const hint = typeof words === 'string' && words ? words : undefined
  return { id, field: { 'aria-describedby': words ? id : undefined, accessibilityHint: hint } }
}
