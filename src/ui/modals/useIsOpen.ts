import { type RefObject, useEffect, useRef } from 'react'

/**
 * Whether the dialog that it is called in is still there: its buttons act some time after their press.
 * Whoever hands the values over sets it to false, so that they aren't handed over twice.
 */
export function useIsOpen(): RefObject<boolean> {
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  return isOpen
}
