import { useEffect, useRef } from 'react'

/** Gives a signal that is aborted when the dialog closes or the tab is left, for what comes late. */
export function useClosing(isOpen = true): () => AbortSignal {
  const closing = useRef(new AbortController())
  useEffect(() => {
    if (!isOpen) return
    const current = new AbortController()
    closing.current = current
    return () => current.abort()
  }, [isOpen])
  return () => closing.current.signal
}
