import { useRef, useState } from 'react'
import { useWhenOnline } from './useWhenOnline'

/** Gives an image its key. It is loaded anew if it has failed, and the network is there again. */
export function useImageAttempt(): [attempt: number, onError: () => void] {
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
