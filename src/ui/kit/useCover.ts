import { createContext, useContext, useEffect, useRef } from 'react'

/** Calls the handler each time another screen covers the one around. Returns what ends that. */
export const ScreenCover = createContext((_handler: () => void): (() => void) => () => {})

/** Runs each time another screen covers the one around, such as one that a notification leads to. */
export function useCover(run: () => void): void {
  const follow = useContext(ScreenCover)
  const latest = useRef(run)
  latest.current = run
  useEffect(() => follow(() => latest.current()), [follow])
}
