import { useCallback, useSyncExternalStore } from 'react'
import { type EventSource, follow } from './ViewEvents'

/**
 * Something that a model or a collection tells. Unlike `useForceRender`, an event that leaves it as it
 * was doesn't draw the view again.
 */
export function useEntityValue<Value>(
  target: EventSource | null | undefined,
  events: string,
  getValue: () => Value,
): Value {
  const subscribe = useCallback(
    (update: () => void) => (target ? follow(target, events, update) : () => {}),
    [target, events],
  )
  return useSyncExternalStore(subscribe, getValue)
}
