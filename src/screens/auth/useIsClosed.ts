import { useCallback, useEffect, useRef } from 'react'

/** Tells whether the screen has closed: answers may come after that. */
export function useIsClosed(): () => boolean {
  const isClosed = useRef(false)
  useEffect(() => {
    isClosed.current = false
    return () => {
      isClosed.current = true
    }
  }, [])
  return useCallback(() => isClosed.current, [])
}
