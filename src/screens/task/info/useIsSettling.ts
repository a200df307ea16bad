import { useEffect, useState } from 'react'

/** Longer than two presses of a double press lie apart. */
const SETTLED = 500

/**
 * True for a moment after rows have come or gone, at first too. Others then lie under the finger, and
 * the second half of a double press would hit one that wasn't meant.
 */
export function useIsSettling(shownRows: string): boolean {
  const [settled, setSettled] = useState<string | null>(null)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(shownRows), SETTLED)
    return () => clearTimeout(timer)
  }, [shownRows])
  return settled !== shownRows
}
