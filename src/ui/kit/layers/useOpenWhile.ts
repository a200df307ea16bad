import { useState } from 'react'

/**
 * Whether a dialog, a menu or a field is open. It closes when the right to what it offers goes. Given back
 * later, the right alone doesn't open it again.
 */
export function useOpenWhile(isAllowed: boolean): [boolean, (isOpen: boolean) => void] {
  const [isOpen, setIsOpen] = useState(false)
  if (isOpen && !isAllowed) setIsOpen(false)
  return [isOpen && isAllowed, setIsOpen]
}
