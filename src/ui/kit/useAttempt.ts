import { useRef, useState } from 'react'
import { useWhenOnline } from './useWhenOnline'

/** Counts the attempts at what needs the network: the next one follows a failure once that is back. */
export function useAttempt(): [attempt: number, onError: () => void] {
  const [attempt, setAttempt] = useState(0)
  const failed = useRef<number | null>(null)
  useWhenOnline(() => {
    if (failed.current === attempt) setAttempt(attempt + 1)
  })
  const onError = () => {
    failed.current = attempt
  }
  return [attempt, onError]
}
