import { type RefObject, useEffect, useRef } from 'react'

/**
 * Whether the view that it is called in is still there: answers may come later, and a dialog's buttons act
 * some time after their press. Who hands values over sets it to false, so that they aren't handed over twice.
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
