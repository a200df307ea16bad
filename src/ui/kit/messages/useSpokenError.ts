import { type ReactNode, useEffect } from 'react'
import { announce } from '../screen/announce'

/** Says what is wrong at a field. Only browsers do so by the role of its text. */
export function useSpokenError(text: ReactNode): void {
  useEffect(() => {
    if (text && typeof text === 'string') announce(text)
  }, [text])
}
