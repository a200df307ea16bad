import { useState } from 'react'

/**
 * On phones an animated style goes on when a view no longer has it, and wins over the others: only a new
 * view is free of it. Gives another key after each time.
 */
export function useViewKey(isAnimated: boolean): number {
  const [last, setLast] = useState({ isAnimated, key: 0 })
  if (last.isAnimated !== isAnimated) {
    setLast({ isAnimated, key: isAnimated ? last.key : last.key + 1 })
  }
  return last.key
}
