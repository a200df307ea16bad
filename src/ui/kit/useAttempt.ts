import { useRef, useState } from 'react'
import { useWhenOnline } from './useWhenOnline'

/**
 * Counts the attempts at what needs the network: the next one follows a failure once that is back. What
 * had begun before and only fails then, as its answer was lost, is tried again at once.
 */
export function useAttempt(): [attempt: number, onError: () => void] {
  const [attempt, setAttempt] = useState(0)
  const failed = useRef<number | null>(null)
  const outlived = useRef<number | null>(null)
  useWhenOnline(() => {
    outlived.current = attempt
    if (failed.current === attempt) setAttempt(attempt + 1)
  })
  const onError = () => {
    failed.current = attempt
    if (outlived.current === attempt) setAttempt(attempt + 1)
  }
  return [attempt, onError]
}
