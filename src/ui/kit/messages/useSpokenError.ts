import { type ReactNode, useEffect } from 'react'
import { announce } from '../screen/announce'

/**
 * Says what is wrong at a field. Only browsers do so by the role of its text, which they show: by its id, or as the
 * note of the field that has the focus.
 */
export function useSpokenError(text: ReactNode, _id?: string): void {
  useEffect(() => {
    if (text && typeof text === 'string') announce(text)
  }, [text])
}
