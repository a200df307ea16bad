import { useLayoutEffect, useRef, useState } from 'react'
import { leadingDebounce } from '../../leadingDebounce'

/** One guard against repeated presses for the button's whole life, whatever it calls. */
export function useSinglePress<Args extends unknown[]>(
  onPress: ((...args: Args) => void) | undefined,
): (...args: Args) => void {
  const latest = useRef(onPress)
  useLayoutEffect(() => {
    latest.current = onPress
  })
  const [press] = useState(() => leadingDebounce((...args: Args) => latest.current?.(...args), 500))
  return press
}
