import { useEffect, useRef } from 'react'
import type { ScreenNavigation } from '../kit/screen/navigation'

/**
 * Gives a signal for what comes late: it is aborted when the dialog closes or the tab is left, and, with
 * its screen's `navigation`, when another screen covers it.
 */
export function useClosing(
  isOpen = true,
  navigation?: Pick<ScreenNavigation, 'onBlur'>,
): () => AbortSignal {
  const closing = useRef(new AbortController())
  useEffect(() => {
    if (!isOpen) return
    const renew = () => {
      closing.current.abort()
      closing.current = new AbortController()
    }
    renew()
    const stopListening = navigation?.onBlur(renew)
    return () => {
      stopListening?.()
      closing.current.abort()
    }
  }, [isOpen, navigation])
  return () => closing.current.signal
}
