import { useCallback, useSyncExternalStore } from 'react'
import { type EventSource, splitNames } from './ViewEvents'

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
    (update: () => void) => {
      const names = splitNames(events)
      for (const name of names) target?.on(name, update)
      return () => {
        for (const name of names) target?.off(name, update)
      }
    },
    [target, events],
  )
  return useSyncExternalStore(subscribe, getValue)
}
