import { useLayoutEffect, useRef, useState } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { leadingDebounce } from '../leadingDebounce'

type Press = ((event: GestureResponderEvent) => void) | undefined

/** One guard against repeated presses for the button's whole life, whatever it calls. */
export function useSinglePress(onPress: Press): Press {
  const latest = useRef(onPress)
  useLayoutEffect(() => {
    latest.current = onPress
  })
  const [press] = useState(() =>
    leadingDebounce((event: GestureResponderEvent) => latest.current?.(event), 500),
  )
  return press
}
