import { useEffect, useRef } from 'react'

/** Gives a signal that is aborted when the dialog or page closes, for what comes late. */
export function useClosing(): () => AbortSignal {
  const closing = useRef(new AbortController())
  useEffect(() => {
    const current = new AbortController()
    closing.current = current
    return () => current.abort()
  }, [])
  return () => closing.current.signal
}
