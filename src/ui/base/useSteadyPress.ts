import { useCallback, useLayoutEffect, useRef } from 'react'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

/**
 * Runs what a press on a row asks for, unless a row has just left the list: the others have then moved
 * up under the finger, and the second half of a double press would hit one that wasn't meant.
 */
export function useSteadyPress(rows: readonly unknown[]): (press: () => void) => void {
  const shown = useRef(rows)
  const leftAt = useRef(Number.NEGATIVE_INFINITY)
  useLayoutEffect(() => {
    const now = new Set(rows)
    if (shown.current.some((row) => !now.has(row))) leftAt.current = performance.now()
    shown.current = rows
  }, [rows])
  return useCallback((press) => {
    if (performance.now() - leftAt.current >= SETTLED) press()
  }, [])
}
