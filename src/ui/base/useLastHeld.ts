import { useRef } from 'react'

/** The latest value that there was: a screen goes on showing what has gone until it is left. */
export function useLastHeld<Value>(held: Value): Value {
  const last = useRef(held)
  if (held) last.current = held
  return last.current
}
