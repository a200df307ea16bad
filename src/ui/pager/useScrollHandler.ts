import { useEffect, useMemo, useRef } from 'react'
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native'

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void

/** The toolkit has this for listening to events that drive animations. Its types lack it. */
const { forkEvent } = Animated as typeof Animated & {
  forkEvent(event: ScrollHandler | undefined, listener: ScrollHandler): ScrollHandler
}

/** Hears of scrolling besides the owner, whose handler may be an event of the animation thread. */
export function useScrollHandler(
  owned: ScrollHandler | undefined,
  listener: ScrollHandler,
): ScrollHandler {
  const latest = useRef(listener)
  useEffect(() => {
    latest.current = listener
  })
  return useMemo(() => forkEvent(owned, (event) => latest.current(event)), [owned])
}
